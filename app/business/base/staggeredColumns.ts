/** Deals things into columns, each into the shortest one so far. Any unit will do for the heights. */
export function staggeredColumns(heights: readonly number[], columns = 2): number[][] {
  const dealt = Array.from({ length: columns }, (): number[] => [])
  const lengths = dealt.map(() => 0)
  for (const [index, height] of heights.entries()) {
    const shortest = lengths.indexOf(Math.min(...lengths))
    dealt[shortest].push(index)
    lengths[shortest] += height
  }
  return dealt
}

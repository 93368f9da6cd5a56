/** A number between `from` and `to` that looks like chance, and is the same at every start. */
export function chance(seed: string, from: number, to: number): number {
  let hash = 2166136261
  for (const letter of seed) hash = Math.imul(hash ^ (letter.codePointAt(0) ?? 0), 16777619)
  return from + (((hash ^ (hash >>> 15)) >>> 0) % (to - from + 1))
}

type Name = string | null

/** A region's names in a row. A city that stands for its own district is named once. */
export function regionText({
  province,
  city,
  district,
}: Record<'province' | 'city' | 'district', Name>): string {
  const names = [province, city, district]
  while (names.length > 1 && names.at(-1) === names.at(-2)) names.pop()
  return names.join('')
}

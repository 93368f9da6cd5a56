export class MapUtil {
  /** The default, null unless given, stands for an absent map and an empty value alike. */
  static get<T>(
    map: Readonly<Record<string, T | null>> | null,
    key: string,
    { def = null }: { def?: T | null } = {},
  ) {
    return map !== null && Object.hasOwn(map, key) ? (map[key] ?? def) : def
  }
}

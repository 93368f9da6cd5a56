import { boolean, integer, type Preferences, preferences, text, type ValueOf } from '#platform'

const kinds = { bool: boolean, int: integer, string: text }
type Kind = keyof typeof kinds
type OfKind<K extends Kind> = ValueOf<(typeof kinds)[K]>

/** The app's only way to its preferences; every owner names its own keys and defaults. */
export class Prefs {
  static async prefs(): Promise<Preferences> {
    return preferences
  }

  /** Fails when the stored value is of another kind. */
  static async get<K extends Kind, D extends OfKind<K> | null>(
    key: string,
    kind: K,
    def: D,
  ): Promise<OfKind<K> | D> {
    const value = preferences.get(key)
    return value === null ? def : (kinds[kind].fromJson(value) as OfKind<K>)
  }

  static async setBool(key: string, value: boolean): Promise<void> {
    preferences.set(key, value)
  }

  static async setInt(key: string, value: number): Promise<void> {
    preferences.set(key, value)
  }

  static async setString(key: string, value: string): Promise<void> {
    preferences.set(key, value)
  }

  static async containsKey(key: string): Promise<boolean> {
    return preferences.has(key)
  }

  /** Whether there was something to remove. */
  static async remove(key: string): Promise<boolean> {
    const existed = preferences.has(key)
    if (existed) preferences.remove(key)
    else console.log(`${key} does not exist in the preferences`)
    return existed
  }
}

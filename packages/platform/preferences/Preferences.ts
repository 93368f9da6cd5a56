type Value = boolean | number | string

/** Flags and small records that outlive the app. Each value keeps its kind, and a write is there for the next read. */
export class Preferences {
  readonly #at = (key: string) => `preferences/${key}`

  get(key: string): Value | null {
    const stored = localStorage.getItem(this.#at(key))
    return stored === null ? null : JSON.parse(stored)
  }

  set(key: string, value: Value): void {
    localStorage.setItem(this.#at(key), JSON.stringify(value))
  }

  has(key: string): boolean {
    return localStorage.getItem(this.#at(key)) !== null
  }

  remove(key: string): void {
    localStorage.removeItem(this.#at(key))
  }
}

export const preferences = new Preferences()

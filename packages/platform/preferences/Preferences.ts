type Value = boolean | number | string

/** Flags and small records that outlive the app. Each value keeps its kind, and a write is there for the next read. */
export class Preferences {
  readonly #at = (key: string) => `preferences/${key}`
  /** What a full phone takes no more counts until the app ends. */
  readonly #unkept = new Map<string, string>()

  #read(key: string): string | null {
    return this.#unkept.get(key) ?? localStorage.getItem(this.#at(key))
  }

  get(key: string): Value | null {
    const stored = this.#read(key)
    return stored === null ? null : JSON.parse(stored)
  }

  set(key: string, value: Value): void {
    const text = JSON.stringify(value)
    this.#unkept.delete(key)
    try {
      localStorage.setItem(this.#at(key), text)
    } catch {
      this.#unkept.set(key, text)
    }
  }

  has(key: string): boolean {
    return this.#read(key) !== null
  }

  remove(key: string): void {
    this.#unkept.delete(key)
    localStorage.removeItem(this.#at(key))
  }
}

export const preferences = new Preferences()

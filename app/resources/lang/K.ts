import { cnZh } from './cnZh.ts'

export const Language = { cn_zh: 'cn_zh' } as const
export type Language = (typeof Language)[keyof typeof Language]

type Texts = { readonly [Key in keyof typeof cnZh]: string }

let current: Readonly<Record<string, string>> | null = null

const table = {
  setNormalLanguage(language: Language | null): void {
    current = language === Language.cn_zh ? cnZh : null
  },

  /** Looks a text up by name; null for a name that is not in the table. */
  _str(key: string): string | null {
    if (current === null) return ''
    return Object.hasOwn(current, key) ? current[key] : null
  },
}

const accessors = Object.keys(cnZh).map((key) => [key, { get: () => table._str(key), enumerable: true }])

/** The user texts by name, as `K.appName`; all are empty until a language is set. */
export const K = Object.defineProperties(table, Object.fromEntries(accessors)) as typeof table & Texts

export type FormValue =
  string | number | boolean | null | readonly FormValue[] | { readonly [name: string]: FormValue }
export type Form = Readonly<Record<string, FormValue>>

/** Form and query text: an empty value leaves the bare key, lists and maps put brackets behind it. */
export function encodeForm(form: Form): string {
  const pairs: string[] = []
  const add = (key: string, value: FormValue) => {
    if (value === null) pairs.push(escaped(key))
    else if (isList(value)) for (const each of value) add(`${key}[]`, each)
    else if (typeof value === 'object') for (const name in value) add(`${key}[${name}]`, value[name])
    else pairs.push(`${escaped(key)}=${escaped(String(value))}`)
  }
  for (const key in form) add(key, form[key])
  return pairs.join('&')
}

const isList = (value: FormValue): value is readonly FormValue[] => Array.isArray(value)

const escaped = (text: string) => new URLSearchParams([['', text]]).toString().slice(1)

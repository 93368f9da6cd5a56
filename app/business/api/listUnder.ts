import { jsonObject, listOf, type Readable, readableOf, type Type, type ValueOf } from '#platform'

/** Reads an answer whose object holds nothing but a list. Where the list may be missing, null stands for it. */
export function listUnder<R extends Readable>(
  name: string,
  type: R,
  { optional = false } = {},
): Type<ValueOf<R>[] | null> {
  return {
    fromJson(json) {
      const list = jsonObject.fromJson(json)[name] ?? null
      return list === null && optional ? null : listOf(type, 'refuse').fromJson(list)
    },
  }
}

/** As `listUnder`, but one entry that can't be read costs no more than itself. */
export function readableUnder<R extends Readable>(name: string, type: R): Type<ValueOf<R>[]> {
  return { fromJson: (json) => readableOf(type).fromJson(jsonObject.fromJson(json)[name]) }
}

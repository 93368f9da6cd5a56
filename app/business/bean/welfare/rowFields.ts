import { integer, key, type Type, text } from '#platform'

/** Never holds anything: a row that was deleted is not one to read. */
export const nothing: Type<null> = {
  fromJson(json) {
    throw new TypeError(`nothing expected, got ${typeof json}`)
  },
}

/** What every row of the server's tables begins with. */
export const rowFields = {
  id: key('ID', integer),
  createdAt: key('CreatedAt', text),
  updatedAt: key('UpdatedAt', text),
  deletedAt: key('DeletedAt', nothing),
}

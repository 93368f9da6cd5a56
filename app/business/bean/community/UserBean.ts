import { boolean, integer, record, text } from '#platform'

/** Who wrote a post, or acted in a notice. */
export class UserBean extends record({
  avatar: text,
  id: integer,
  /** "official" marks an official account. */
  identity: text,
  isRealName: boolean,
  nickname: text,
}) {}

import { integer, listOf, record, text } from '#platform'

/** Where the fan's pictures go in the object store, and credentials that last for this one upload. */
export class UploadPre extends record({
  filePath: listOf(text, 'refuse'),
  tmpSecretId: text,
  tmpSecretKey: text,
  sessionToken: text,
  startTime: integer,
  expiredTime: integer,
}) {}

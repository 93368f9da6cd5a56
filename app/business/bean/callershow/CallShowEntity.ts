import { integer, number, record, text } from '#platform'

/** A video as the phone's caller-show service keeps it. What the app doesn't set comes back as it was. */
export class CallShowEntity extends record({
  collectCount: integer,
  downloadCount: integer,
  showName: text,
  m3u8Url: text,
  pendantId: integer,
  showId: text,
  fileSize: integer,
  showType: integer,
  saveDate: integer,
  /** Seconds, with a fraction, as the video has them. */
  contentDuration: number,
  coverUrl: text,
  cacheId: text,
}) {}

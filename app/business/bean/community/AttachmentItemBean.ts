import { integer, record, text } from '#platform'

/** A picture or video of a topic or post. */
export class AttachmentItemBean extends record({
  filePath: text,
  id: integer,
  /** Of a video that the server has made playable. */
  processPath: text,
  /** A video's picture. */
  coverPath: text,
  type: integer,
}) {
  get isVideo(): boolean {
    return this.type === 2
  }

  /** What a list shows of it. */
  get picture(): string | null {
    return this.isVideo ? this.coverPath : this.filePath
  }
}

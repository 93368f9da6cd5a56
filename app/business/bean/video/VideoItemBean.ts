import type { BusinessInfo } from '#business/bean/callershow/BusinessInfo.ts'
import { changed, integer, type JsonObject, key, listOf, number, record, text } from '#platform'

/** A label that a video shows for a while. */
export class LabelInfo extends record({ label: text, labelText: text, startAt: integer, endAt: integer }) {}

/** The one video record: caller shows, tidbits, featured videos and those of a community post. */
export class VideoItemBean extends record(
  {
    videoId: text,
    md5: text,
    filePath: text,
    mp4Path: text,
    m3u8Path: text,
    jpg: text,
    /** The moving cover; where there is none, `jpg` shows. */
    gif: text,
    name: text,
    desc: text,
    /** Seconds, with a fraction. */
    duration: number,
    tag: text,
    tagId: text,
    thumbNum: text,
    /** Liked by this fan when it contains "1". */
    thumbIs: text,
    forwardNum: text,
    label: text,
    releaseTime: text,
    lables: key('labels', listOf(LabelInfo, 'refuse')),
  },
  { hasCopies: true },
) {
  /** When the record was read, in seconds of the phone's clock. */
  timeStamp: number | null = null
  /** Of caller shows only. */
  businessInfo: BusinessInfo | null = null

  /** Finds its copies. */
  get id(): string | null {
    return this.videoId
  }

  static override fromJson<T>(this: new () => T, json: unknown): T
  static override fromJson(json: unknown): VideoItemBean {
    const video = super.fromJson(json) as VideoItemBean
    if (video.lables?.length === 0) video.lables = null
    video.timeStamp = Math.round(Date.now() / 1000)
    return video
  }

  override toJson(): JsonObject {
    return { ...super.toJson(), labels: this.lables ?? [], time_stamp: this.timeStamp }
  }

  /** Takes over everything of another video, but keeps its own price when the other has none. */
  replace(other: VideoItemBean | null): void {
    if (other === null) return
    Object.assign(this, other, { businessInfo: other.businessInfo ?? this.businessInfo })
    changed(this)
  }
}

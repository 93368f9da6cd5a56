import { integer, listOf, raw, record, text } from '#platform'

export class WallpaperDetail extends record({
  id: integer,
  clickNum: integer,
  coverThumbnail: text,
  /** The full picture, which is saved or set as wallpaper. */
  coverDetail: text,
  tag: listOf(raw),
}) {}

/** Tag 0 marks a wallpaper that is found nowhere else. */
export function getWallTag(tags: readonly unknown[] | null, tag: number): boolean {
  return tags?.includes(tag) ?? false
}

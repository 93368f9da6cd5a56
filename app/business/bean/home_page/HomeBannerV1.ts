import { integer, record, text } from '#platform'

export class HomeBannerV1 extends record({
  id: integer,
  cover: text,
  title: text,
  /** The block of the home tab that the banner stands under. */
  moduleIndex: integer,
  /** "activity" and "h5" link to a web address, "jumpmodule" to a route of the app, "video" to a video's id. */
  type: text,
  link: text,
}) {}

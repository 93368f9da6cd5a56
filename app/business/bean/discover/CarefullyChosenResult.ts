import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { listOf, record, text } from '#platform'

/** A featured term: a small collection of videos under one title. */
export class CarefullyChosenResult extends record(
  { list: listOf(VideoItemBean, 'skip'), term: text, termName: text },
  { omitEmpty: true },
) {}

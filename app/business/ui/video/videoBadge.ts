import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'

/** The picture in the upper right corner of a video's cover; null for most videos. */
export function videoBadge(video: VideoItemBean | null) {
  const label = video?.label?.toLowerCase() ?? ''
  if (label.includes('new')) return { name: 'icon_new', width: 31, height: 33 }
  if (label.includes('love')) return { name: 'love_520_tag_ic', width: 40, height: 14.8 }
  return null
}

import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'

/** Marks a video that stands for a caller show on this phone. */
export const setOnPhone = '10001'

/** Faces stand low in caller shows, where the call leaves room for them. */
export const facePosition = '50% 84%'

/** The two columns stand apart because every second id has a shorter card. */
export const isShort = ({ videoId }: VideoItemBean) =>
  !/^\d+$/.test(videoId ?? '') || Number(videoId!.slice(-1)) % 2 === 1

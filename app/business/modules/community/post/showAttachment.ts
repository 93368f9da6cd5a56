/*
 * Picks the viewer for a tapped file: the video pager or the picture browser. The index counts
 * over all files and must point at one of them, since it is read unchecked.
 */
import type { AttachmentItemBean } from '#business/bean/community/AttachmentItemBean.ts'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { openVideoPager } from '#business/modules/video/openVideoPager.ts'
import { DisplayMode, PlayMode } from '#business/modules/video/PlayMode.ts'
import { showFullImageScreenBrower } from './ImageBrowser.tsx'

/** Shows one file of a post or topic on the whole screen: a video alone, a picture among the others. */
export function showAttachment(id: number | null, files: readonly AttachmentItemBean[], index: number): void {
  const file = files[index]
  if (file.isVideo) showFullScreenVideo(file)
  else {
    // The browser gets no videos, so the index is looked up anew: in [video, A, B] a tap on B
    // comes as 2 and goes on as 1.
    const pictures = files.filter(({ isVideo }) => !isVideo)
    showFullImageScreenBrower(id, pictures, pictures.indexOf(file))
  }
}

function showFullScreenVideo({ processPath, filePath, coverPath }: AttachmentItemBean): void {
  // With || an empty processPath falls back to filePath too, not just a missing one.
  const path = processPath || filePath
  const video = new VideoItemBean({
    videoId: '1',
    mp4Path: path,
    m3u8Path: path,
    jpg: coverPath,
    gif: '',
    name: '',
    desc: '',
  })
  openVideoPager({
    entities: [video],
    position: 0,
    mode: PlayMode.TopicVideo,
    displayMode: DisplayMode.WrapContent,
    isNeedCache: true,
    isCanScrollPage: false,
  })
}

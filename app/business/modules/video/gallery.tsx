import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { Card } from '#common/ui/gallery/Card.tsx'
import { Chip } from '#common/ui/gallery/Chip.tsx'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { mediaUrl } from '#common/ui/gallery/mediaUrl.ts'
import { stars } from '#common/ui/gallery/stars.ts'
import { openVideoPager } from './openVideoPager.ts'
import { DisplayMode, PlayMode } from './PlayMode.ts'

const media = `${location.origin}${mediaUrl('').replace('.webp', '')}`
const clips = ['song', 'live', 'pier', 'call']

/** All clips of all stars, neighbours of different ones; two of them media lists. */
function videos(count: number): VideoItemBean[] {
  return [...Array(count).keys()].map((at) => {
    const { key, title, note } = stars[at % stars.length]!
    const clip = clips[Math.floor(at / stars.length) % clips.length]!
    const film = `${media}${key}-${clip}.mp4`
    return VideoItemBean.fromJson({
      video_id: String(3001 + (at % 24)),
      mp4_path: film,
      m3u8_path: at % 12 === 6 ? `${media}lanlan-live-hls/index.m3u8` : film,
      jpg: `${media}${key}-${clip === 'live' ? 'video' : clip}.webp`,
      name: title,
      desc: note,
      release_time: '2021-05-20',
      thumb_num: '2.8万',
      thumb_is: '0',
      forward_num: '316',
    })
  })
}

function open(mode: PlayMode): void {
  const displayMode = mode === PlayMode.CallShow ? DisplayMode.Covered : DisplayMode.WrapContent
  openVideoPager({ entities: videos(240), position: 0, mode, displayMode })
}

export const gallery: GallerySection[] = [
  {
    title: '全屏视频',
    content: (
      <Card>
        {Object.values(PlayMode).map((mode) => (
          <Chip key={mode} onClick={() => open(mode)}>
            {mode}
          </Chip>
        ))}
      </Card>
    ),
  },
]

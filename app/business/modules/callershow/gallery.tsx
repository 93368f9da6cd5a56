/*
 * Supplies the component gallery with two sections, the tiles of the list and the mock call, built
 * from made-up records. The records pass through the same fromJson as other shows, so the tiles
 * get real beans. Taps raise a toast and open no pager.
 */
import { callShowVideo } from '#business/bean/callershow/callShowVideo.ts'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { mediaUrl } from '#common/ui/gallery/mediaUrl.ts'
import { Screen } from '#common/ui/gallery/Screen.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { CallShowCoverTemplateWidget } from './cover/CallShowCoverTemplateWidget.tsx'
import { CallShowTile } from './list/CallShowTile.tsx'

/**
 * Each record shows another look: the first rings because of its index, the second is a coin show
 * already unlocked and so has no 试看, the third falls back to desc, and the fourth has a label
 * while still to be paid for. The index becomes the video_id, which serves as the React key.
 */
const videos = [
  { name: '第一个会响铃', unlock_type: 'energy', unlock_is: '0', label: 'new' },
  { name: '已购买', unlock_type: 'coin', unlock_is: '1', thumb_is: '1' },
  { desc: '没有名字就显示简介', unlock_type: 'ad', unlock_is: '0' },
  { name: '带标签', unlock_type: 'coin', unlock_is: '0', labels: [{ label: '4', label_text: '热门' }] },
].map((video, index) =>
  callShowVideo.fromJson({ ...video, video_id: `${index}`, thumb_num: '520', jpg: mediaUrl('lanlan-call') }),
)

export const gallery: GallerySection[] = [
  {
    title: '来电秀',
    content: (
      <div style={{ display: 'grid', gridTemplateColumns: '1fr 1fr', gap: 9, padding: 8 }}>
        {videos.map((video, index) => (
          <CallShowTile key={video.videoId} video={video} index={index} onTap={() => KToast.show('播放')} />
        ))}
      </div>
    ),
  },
  {
    title: '模拟来电',
    content: (
      <Screen height={640}>
        <div
          style={{
            position: 'relative',
            height: '100%',
            background: `url(${mediaUrl('lanlan-call')}) center / cover`,
            color: '#fff',
          }}
        >
          <CallShowCoverTemplateWidget isRinging onTap={() => KToast.show('设置明星来电')} />
        </div>
      </Screen>
    ),
  },
]

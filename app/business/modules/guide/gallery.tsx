import { GuidePosSendWidget } from '#common/guide/GuidePosSendWidget.tsx'
import { Card } from '#common/ui/gallery/Card.tsx'
import { Chip } from '#common/ui/gallery/Chip.tsx'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { Screen } from '#common/ui/gallery/Screen.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { preferences } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { GuideBubble } from './GuideBubble.tsx'
import { VideoSlideGuide } from './VideoSlideGuide.tsx'
import { ZestyEnergyGuide } from './ZestyEnergyGuide.tsx'

const targets = [
  { type: 16, picture: 'main_page_bottom_bar_discover_ic', place: { left: 40, top: 92 } },
  { type: 32, picture: 'main_page_bottom_bar_custom_ic', place: { right: 39, top: 192 } },
  { type: 8, picture: 'home_page_lottery_btn', place: { left: 110, top: 292 } },
]
const stay = () => {}

function Bubbles() {
  return (
    <Screen height={350}>
      <div style={{ position: 'relative', height: '100%' }}>
        {targets.map(({ type, picture, place }) => (
          <GuidePosSendWidget key={type} guideType={type}>
            <Picture name={picture} width={50} style={{ position: 'absolute', ...place }} />
          </GuidePosSendWidget>
        ))}
        <GuideBubble kind="discover" text="这里有超多你idol的精彩视频哦~" onTap={stay} onClose={stay} />
        <GuideBubble kind="custom" text="明星闹铃、明星壁纸在这里哦~" onTap={stay} onClose={stay} />
        <GuideBubble kind="welfare" text="明星签名照、星园门票在这里领哦~" onTap={stay} onClose={stay} />
      </div>
    </Screen>
  )
}

const slide = new VideoSlideGuide()
const energy = new ZestyEnergyGuide()

/** As on a new phone. */
function show(guide: VideoSlideGuide | ZestyEnergyGuide): void {
  preferences.remove('_key_guide_type')
  ScreenUtil.init()
  void guide.show()
}

export const gallery: GallerySection[] = [
  {
    title: '新手提示',
    content: (
      <div style={{ display: 'grid', gap: 10 }}>
        <Bubbles />
        <Card>
          <Chip onClick={() => show(energy)}>能量提示</Chip>
          <Chip onClick={() => (slide.isShowing ? void slide.dismiss() : show(slide))}>上滑提示</Chip>
        </Card>
        <Screen height={600}>
          <div style={{ position: 'relative', height: '100%', background: 'var(--night)' }}>
            {slide.build()}
          </div>
        </Screen>
      </div>
    ),
  },
]

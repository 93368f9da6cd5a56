/*
 * Demonstrates motion that runs by itself and motion that a tap starts. The marquees turn on their
 * own timer and report the place of a tapped text, which is looked up here for a toast. The heart
 * stands still until its button calls the controller that the builder receives.
 */
import { curves } from '#platform'
import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Picture } from '../Picture.tsx'
import { KToast } from '../toast/KToast.ts'
import { SimpleAnimator } from './SimpleAnimator.tsx'
import { TickerMarquee } from './TickerMarquee.tsx'

/**
 * The place given to onChange is an index into this array. The marquee keeps the array of its
 * first showing, so the order must stay the same for the toast to match the tapped text.
 */
const texts = [
  '恭喜 海边的小满 抽到星帽萌徒',
  '恭喜 一颗柚子糖 兑换了澜澜签名照',
  '恭喜 晚风 抽到隐藏款，还有三只在路上',
]

/**
 * The marquee takes its height from the 28 pixel box around it. For the heart, the initial value
 * equals the end value, so the scale does not jump when a run is over. The curve overshoots at
 * both ends, so the scale briefly passes below 0.4 and above 1. Starting from 0 lets a tap during
 * a run begin it again.
 */
export const gallery: GallerySection[] = [
  {
    title: '滚动播报',
    content: (
      <div style={{ display: 'grid', gap: 10, justifyItems: 'start' }}>
        {(['b2t', 'r2l'] as const).map((direction) => (
          <div
            key={direction}
            style={{
              display: 'flex',
              alignItems: 'center',
              gap: 6,
              height: 28,
              padding: '0 14px 0 8px',
              borderRadius: 14,
              background: 'linear-gradient(90deg, #1b1450cc, #5a3cc0cc)',
            }}
          >
            <Picture name="icon_gift" width={18} />
            <TickerMarquee
              texts={texts}
              animationDirection={direction}
              onChange={(at) => KToast.show(texts[at])}
            />
          </div>
        ))}
      </div>
    ),
  },
  {
    title: '代码控制的动画',
    content: (
      <Card style={{ justifyContent: 'center' }}>
        <SimpleAnimator
          begin={0.4}
          end={1}
          duration={300}
          curve={curves.easeInOutBack}
          initialValue={1}
          autoStart={false}
          animatorChildBuilder={(scale, controller) => (
            <button
              type="button"
              aria-label="喜欢"
              style={{ scale: `${scale}` }}
              onClick={() => controller.forward({ from: 0 })}
            >
              <Picture name="heart_select" width={40} />
            </button>
          )}
        />
      </Card>
    ),
  },
]

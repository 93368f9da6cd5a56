import { useState } from 'react'
import { curves } from '#platform'
import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Picture } from '../Picture.tsx'
import { ListViewWithMargin } from './ListViewWithMargin.tsx'
import { ScrollListener } from './ScrollListener.tsx'
import type { ScrollType } from './ScrollType.ts'
import { SimpleAnimator } from './SimpleAnimator.tsx'

const stars = [
  ['lanlan', '澜澜'],
  ['youqing', '柚晴'],
  ['motang', '墨棠'],
  ['yanzhou', '砚舟'],
  ['shuoye', '朔野'],
  ['maiyu', '麦屿'],
] as const

const signs = { up: '↑', down: '↓', left: '←', right: '→' }

function Strip() {
  const [scroll, setScroll] = useState<ScrollType | null>(null)
  return (
    <>
      <ScrollListener scrollCallback={setScroll}>
        <div style={{ height: 116, margin: '0 calc(-1 * var(--page-side))' }}>
          <ListViewWithMargin
            itemCount={stars.length}
            marginLeft={12}
            marginRight={12}
            separator={10}
            itemBuilder={(index) => {
              const [key, name] = stars[index]!
              return (
                <div style={{ width: 90, textAlign: 'center' }}>
                  <img
                    src={`/~sandbox/media/${key}-avatar.webp`}
                    alt=""
                    width={90}
                    height={90}
                    style={{ borderRadius: 4 }}
                  />
                  <div style={{ marginTop: 6 }}>{name}</div>
                </div>
              )
            }}
          />
        </div>
      </ScrollListener>
      <p style={{ margin: '8px 0 0', color: 'var(--note)', fontSize: 11 }}>
        {scroll ? `内容 ${signs[scroll.direction]} ${scroll.isStart ? '滑动中' : '已停下'}` : '滑动看看'}
      </p>
    </>
  )
}

export const gallery: GallerySection[] = [
  { title: '横向列表', content: <Strip /> },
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

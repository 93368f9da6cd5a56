/*
 * Shows a sideways strip of stars with a line of text below that follows its scrolling.
 * ScrollListener hands each start, turn and rest straight to the state setter, and the new state
 * redraws the text.
 */
import { useState } from 'react'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { mediaUrl } from '../gallery/mediaUrl.ts'
import { stars } from '../gallery/stars.ts'
import { ListViewWithMargin } from './ListViewWithMargin.tsx'
import { ScrollListener } from './ScrollListener.tsx'
import type { ScrollType } from './ScrollType.ts'

/**
 * Keyed by ScrollDirection, so the arrow points where the content moves, not where the list is
 * heading: scrolling towards later stars shows the left arrow.
 */
const signs = { up: '↑', down: '↓', left: '←', right: '→' }

function Strip() {
  // Null only until the first scroll. Afterwards the last value stays, so a resting strip still
  // shows its direction together with the word for stopped. The strip's negative side margins
  // cancel the page's padding, and the items keep their own 12 pixels at both ends.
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
            itemBuilder={(index) => (
              <div style={{ width: 90, textAlign: 'center' }}>
                <img
                  src={mediaUrl(`${stars[index].key}-avatar`)}
                  alt=""
                  width={90}
                  height={90}
                  style={{ marginBottom: 6, borderRadius: 'var(--radius-picture)' }}
                />
                {stars[index].name}
              </div>
            )}
          />
        </div>
      </ScrollListener>
      <p style={{ margin: '8px 0 0', color: 'var(--note)', font: 'var(--text-note)' }}>
        {scroll ? `内容 ${signs[scroll.direction]} ${scroll.isStart ? '滑动中' : '已停下'}` : '滑动看看'}
      </p>
    </>
  )
}

export const gallery: GallerySection[] = [{ title: '横向列表', content: <Strip /> }]

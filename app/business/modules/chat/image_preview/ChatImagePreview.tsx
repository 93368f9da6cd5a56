import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { type OpenPage, useStatusBarStyle } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import styles from './ChatImagePreview.module.css'

export const open: OpenPage = ({ imageUrl, heroTag }, _life, page) => {
  if (typeof imageUrl !== 'string') throw new Error('no picture')
  LogUtil.info({ tag: 'ChatImagePreview', msg: 'ChatImagePreview()' })
  const bubble = typeof heroTag === 'string' ? document.getElementById(heroTag) : null
  return (
    <ChatImagePreview
      imageUrl={imageUrl}
      bubble={bubble?.getBoundingClientRect() ?? null}
      onTap={() => page.close()}
    />
  )
}

interface Props {
  imageUrl: string
  /** The small picture, out of which this one grows. */
  bubble: DOMRect | null
  onTap: () => void
}

/** One picture as large as the screen. */
function ChatImagePreview({ imageUrl, bubble, onTap }: Props) {
  useStatusBarStyle('light')
  return (
    <button type="button" className={styles.page} aria-label="返回" onClick={onTap}>
      <div
        className={styles.flight}
        ref={(frame) => {
          if (frame && bubble) frame.style.setProperty('--bubble', wayBack(frame, bubble))
        }}
      >
        <ImageExt url={imageUrl} width="100%" height="100%" fit="contain" loadingDefaultSize={100} />
      </div>
    </button>
  )
}

/** Puts the picture, centred in its frame, exactly over its bubble. Measures the frame where it rests, not in flight. */
function wayBack(frame: HTMLElement, bubble: DOMRect): string {
  const page = frame.offsetParent!.getBoundingClientRect()
  const { offsetLeft, offsetTop, offsetWidth, offsetHeight } = frame
  const x = bubble.left + bubble.width / 2 - page.left - offsetLeft - offsetWidth / 2
  const y = bubble.top + bubble.height / 2 - page.top - offsetTop - offsetHeight / 2
  const scale = Math.max(bubble.width / offsetWidth, bubble.height / offsetHeight)
  return `translate(${x}px, ${y}px) scale(${scale})`
}

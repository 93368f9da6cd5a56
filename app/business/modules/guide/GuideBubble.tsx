import { useCallback } from 'react'
import { GuidePosMgr } from '#common/guide/GuidePosMgr.ts'
import { Picture } from '#common/ui/Picture.tsx'
import styles from './GuideBubble.module.css'

/** Each with the type of the view it points to, and its own place seen from that view's upper left corner. */
const bubbles = {
  discover: { anchor: 16, x: -30, y: -85, picture: 'discover_tab_guide_bk', width: 172, height: 75 },
  custom: { anchor: 32, x: -117, y: -85, picture: 'diy_tab_guide_bk', width: 172, height: 75 },
  welfare: { anchor: 8, x: -20, y: -86, picture: 'discover_tab_guide_bk', width: 190, height: 83 },
}

interface Props {
  kind: keyof typeof bubbles
  text: string
  onTap: () => void
  onClose: () => void
}

/** Grows out of nothing over what it points to, and then swings. It belongs into a positioned box of its host. */
export function GuideBubble({ kind, text, onTap, onClose }: Props) {
  const { anchor, x, y, picture, width, height } = bubbles[kind]
  /** It stays where it came up, however the page moves. */
  const place = useCallback(
    (bubble: HTMLElement | null) => {
      const host = bubble?.offsetParent?.getBoundingClientRect()
      if (!bubble || !host) return
      const at = GuidePosMgr.getOffset(anchor)
      bubble.style.translate = `${at.x - host.x + x}px ${at.y - host.y + y}px`
    },
    [anchor, x, y],
  )
  return (
    <div ref={place} className={`${styles.bubble} ${styles[kind]}`}>
      <div className={styles.swing}>
        <button type="button" className={styles.text} onClick={onTap}>
          <Picture name={picture} width={width} height={height} />
          <span>{text}</span>
        </button>
        <button type="button" className={styles.close} aria-label="关闭提示" onClick={onClose}>
          <Picture name="tips_close" width={35} />
        </button>
      </div>
    </div>
  )
}

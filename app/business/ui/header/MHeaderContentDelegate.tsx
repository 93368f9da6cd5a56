import type { ReactNode } from 'react'
import {
  type HeaderContentDelegate,
  HeaderFoot,
  HeaderPicture,
} from '#common/ui/refresh/HeaderWithRefresh.tsx'
import { HeaderTitle } from './HeaderTitle.tsx'
import styles from './MHeaderContentDelegate.module.css'

interface Look {
  title: string
  /** Its address; it covers the header from the upper edge. */
  bgImage: string | null
  /** Lies over the picture. */
  slogan?: ReactNode
  actionText?: string
  actionCallback?: () => void
  /** Runs before the arrow leaves the page. */
  backCallback?: () => void
}

/** What the alarms and caller shows put into `HeaderWithRefresh`: a picture that gives way to a white title bar. */
export class MHeaderContentDelegate implements HeaderContentDelegate {
  readonly #look: Look

  constructor(look: Look) {
    this.#look = look
  }

  build({ isScrolled }: { isScrolled: boolean }): ReactNode {
    const { title, bgImage, slogan, actionText, actionCallback, backCallback } = this.#look
    return (
      <>
        <HeaderPicture>
          <div className={styles.ground} />
          {bgImage && <img src={bgImage} alt="" draggable={false} />}
          {slogan && <div className={styles.slogan}>{slogan}</div>}
        </HeaderPicture>
        <HeaderFoot>
          <div className={styles.strip} />
        </HeaderFoot>
        <HeaderTitle title={title} isScrolled={isScrolled} onBack={backCallback}>
          {actionText && (
            <button type="button" className={styles.action} onClick={actionCallback}>
              {actionText}
            </button>
          )}
        </HeaderTitle>
      </>
    )
  }
}

import { Picture } from '#common/ui/Picture.tsx'
import { BasePageWithTitleBarContainer } from './BasePageWithTitleBarContainer.tsx'
import styles from './PlainPage.module.css'

export function PlainPage({ title }: { title: string }) {
  return (
    <BasePageWithTitleBarContainer title={title}>
      <div className={styles.note}>
        <Picture name="empty_placeholder_in_page" width={240} height={176} />
        <p>“{title}”正在布置，很快就来</p>
      </div>
    </BasePageWithTitleBarContainer>
  )
}

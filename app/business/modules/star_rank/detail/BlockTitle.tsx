/*
 * Draws a heading row: picture, title and a text button at its end. What the button does is left
 * wholly to the caller's `onLink`.
 */
import { Picture } from '#common/ui/Picture.tsx'
import styles from './BlockTitle.module.css'

interface Props {
  icon: string
  title: string
  link: string
  onLink: () => void
}

export function BlockTitle({ icon, title, link, onLink }: Props) {
  return (
    <div className={styles.row}>
      <Picture name={icon} width={22} />
      <h2 className={styles.title}>{title}</h2>
      <button type="button" className={styles.link} onClick={onLink}>
        {link}
      </button>
    </div>
  )
}

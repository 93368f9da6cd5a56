/*
 * Draws a title, a placeholder picture and a note; a line break in the note shows only if the
 * stylesheet keeps it.
 */
import { Picture } from '#common/ui/Picture.tsx'
import styles from './TabFrame.module.css'

/** A tab whose content is still to come. */
export function TabFrame({ title, note }: { title: string; note: string }) {
  return (
    <section className={styles.frame}>
      <h1>{title}</h1>
      <div className={styles.empty}>
        <Picture name="empty_placeholder_in_page" width={240} height={176} />
        <p>{note}</p>
      </div>
    </section>
  )
}

import { Picture } from '#common/ui/Picture.tsx'
import styles from './TabFrame.module.css'

/** A tab whose content is still to come. */
export function TabFrame({ title, picture, note }: { title: string; picture: string; note: string }) {
  return (
    <section className={styles.frame}>
      <h1>{title}</h1>
      <div className={styles.empty}>
        <Picture name={picture} width={240} height={176} />
        <p>{note}</p>
      </div>
    </section>
  )
}

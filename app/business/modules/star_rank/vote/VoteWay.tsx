import { Picture } from '#common/ui/Picture.tsx'
import styles from './VoteWay.module.css'

interface Props {
  icon: string
  title: string
  text: string
  note?: string
  onVote: () => void
}

/** One way to give points. Only its button can be tapped. */
export function VoteWay({ icon, title, text, note, onVote }: Props) {
  return (
    <section className={styles.card}>
      <Picture name={icon} width={48} />
      <div className={styles.text}>
        <h2 className={styles.title}>{title}</h2>
        <p>{text}</p>
        {note && <small>{note}</small>}
      </div>
      <button type="button" className={styles.vote} aria-label={`打榜，${title}`} onClick={onVote}>
        打榜
      </button>
    </section>
  )
}

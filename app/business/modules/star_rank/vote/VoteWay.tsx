import { Picture } from '#common/ui/Picture.tsx'
import { Message } from '#common/ui/text/Message.tsx'
import styles from './VoteWay.module.css'

interface Props {
  icon: string
  title: string
  text: string
  note?: string
  onVote: () => void
}

/** A line ends behind a quoted name, not within it. */
const inParts = (text: string) =>
  text.split(/(?<=”)/).map((part) => (
    <span key={part} className={styles.part}>
      {part}
    </span>
  ))

/** One way to give points. Only its button can be tapped. */
export function VoteWay({ icon, title, text, note, onVote }: Props) {
  return (
    <section className={styles.card}>
      <Picture name={icon} width={48} />
      <div className={styles.text}>
        <h2 className={styles.title}>{inParts(title)}</h2>
        <p>
          <Message text={text} />
        </p>
        {note && <small>{inParts(note)}</small>}
      </div>
      <button type="button" className={styles.vote} aria-label={`打榜，${title}`} onClick={onVote}>
        打榜
      </button>
    </section>
  )
}

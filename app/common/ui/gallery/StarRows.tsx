/*
 * Fills lists with sample rows, going through `stars` in turn so that a list can be longer than
 * the samples.
 */
import { mediaUrl } from './mediaUrl.ts'
import { stars } from './stars.ts'

/** A star as an ordinary list shows one. */
export function StarRow({ star: { key, name, title, note } }: { star: (typeof stars)[number] }) {
  return (
    <div style={{ display: 'flex', gap: 10, alignItems: 'center' }}>
      <img src={mediaUrl(`${key}-avatar`)} alt="" width={55} height={55} style={{ borderRadius: 8 }} />
      <div>
        {title}
        <div style={{ color: 'var(--note)', font: 'var(--text-note)' }}>
          {name} · {note}
        </div>
      </div>
    </div>
  )
}

/** What a list is filled with. */
export function StarRows({ count }: { count: number }) {
  // With six stars, row 6 starts again at the first one. Star keys repeat in this way, so the
  // index serves as the React key.
  return [...Array(count).keys()].map((index) => (
    <div key={index} style={{ padding: '7px 12px' }}>
      <StarRow star={stars[index % stars.length]} />
    </div>
  ))
}

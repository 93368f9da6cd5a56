import { mediaUrl } from './mediaUrl.ts'
import { stars } from './stars.ts'

/** What a list is filled with. */
export function StarRows({ count }: { count: number }) {
  return [...Array(count).keys()].map((index) => {
    const { key, name, title, note } = stars[index % stars.length]
    return (
      <div key={index} style={{ display: 'flex', gap: 10, alignItems: 'center', padding: '7px 12px' }}>
        <img src={mediaUrl(`${key}-avatar`)} alt="" width={55} height={55} style={{ borderRadius: 8 }} />
        <div>
          {title}
          <div style={{ color: 'var(--note)', font: 'var(--text-note)' }}>
            {name} · {note}
          </div>
        </div>
      </div>
    )
  })
}

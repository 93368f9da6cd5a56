import type { CSSProperties, ReactNode } from 'react'

/** A piece of a phone's screen on the gallery's page, for what fills a page. */
export function Screen({ height = 480, children }: { height?: number | 'auto'; children: ReactNode }) {
  return (
    <div
      style={
        {
          height,
          overflow: 'hidden',
          borderRadius: 'var(--radius-card)',
          background: '#fff',
          boxShadow: 'var(--card-shadow)',
          '--inset-top': '0px',
        } as CSSProperties
      }
    >
      {children}
    </div>
  )
}

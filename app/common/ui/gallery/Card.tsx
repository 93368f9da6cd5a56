/*
 * Lays its children out in a wrapping row on a white ground; `style` is spread last, so a caller's
 * `display` or `flexWrap` replaces the default.
 */
import type { CSSProperties, ReactNode } from 'react'

/** A white card on the gallery's page. */
export function Card({ children, style }: { children: ReactNode; style?: CSSProperties }) {
  return (
    <div
      style={{
        display: 'flex',
        flexWrap: 'wrap',
        alignItems: 'center',
        gap: 16,
        padding: 'var(--card-pad)',
        borderRadius: 'var(--radius-card)',
        background: '#fff',
        boxShadow: 'var(--card-shadow)',
        ...style,
      }}
    >
      {children}
    </div>
  )
}

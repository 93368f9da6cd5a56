/*
 * Draws a pill-shaped button that keeps no state of its own: the owner passes `isChosen`, which
 * swaps the two colours, and changes it in answer to `onClick`.
 */
import type { ReactNode } from 'react'

interface Props {
  isChosen?: boolean
  onClick: () => void
  children: ReactNode
}

/** Changes or opens something on the gallery's page. */
export function Chip({ isChosen = false, onClick, children }: Props) {
  return (
    <button
      type="button"
      onClick={onClick}
      style={{
        padding: '7px 14px',
        borderRadius: 'var(--radius-pill)',
        background: isChosen ? 'var(--chosen)' : 'var(--tint-violet)',
        color: isChosen ? '#fff' : 'var(--accent)',
      }}
    >
      {children}
    </button>
  )
}

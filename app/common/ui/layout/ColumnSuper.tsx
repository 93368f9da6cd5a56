import { Children, type ReactNode } from 'react'
import styles from './ColumnSuper.module.css'

interface Props {
  children: ReactNode
  /** Above the first and below the last child. */
  outerDistance?: number
  /** Between two children; below zero they overlap. */
  innerDistance?: number
  /** The first child lies on top instead of the last. */
  invert?: boolean
  /** Of children narrower than the column. */
  alignment?: 'start' | 'center' | 'end'
}

/** Children below each other at one distance, or lying over each other like cards. */
export function ColumnSuper({
  children,
  outerDistance = 0,
  innerDistance = 0,
  invert = false,
  alignment = 'center',
}: Props) {
  const shown = Children.toArray(children)
  if (shown.length === 0) return null
  return (
    <div className={styles.column} style={{ paddingBlock: outerDistance, justifyItems: alignment }}>
      {shown.map((child, at) => (
        <div
          // biome-ignore lint/suspicious/noArrayIndexKey: the children keep their places
          key={at}
          className={styles.child}
          style={{ marginTop: at > 0 ? innerDistance : 0, zIndex: invert ? shown.length - at : undefined }}
        >
          {child}
        </div>
      ))}
    </div>
  )
}

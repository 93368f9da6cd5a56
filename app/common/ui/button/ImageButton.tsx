import { type PointerEvent, type ReactNode, useRef } from 'react'
import { SafeNotify } from '#system/utils/SafeNotify.ts'

interface Props {
  onTap: () => void
  /** Says what the button does where no text in it does. */
  label?: string
  children: ReactNode
}

/** A picture that darkens while a finger is on it. However short the touch, it can be seen. */
export function ImageButton({ onTap, label, children }: Props) {
  const darkening = useRef<Animation | null>(null)
  const press = ({ currentTarget }: PointerEvent<HTMLElement>) => {
    darkening.current = currentTarget.animate(
      { filter: 'brightness(0.86)' },
      { duration: 200, fill: 'forwards' },
    )
  }
  const release = () => {
    const dark = darkening.current
    darkening.current = null
    void dark?.finished.then(() => dark.reverse())
  }
  return (
    <button
      type="button"
      aria-label={label}
      onClick={() => SafeNotify.notify0(onTap)}
      onPointerDown={press}
      onPointerUp={release}
      onPointerCancel={release}
      onPointerLeave={release}
    >
      {children}
    </button>
  )
}

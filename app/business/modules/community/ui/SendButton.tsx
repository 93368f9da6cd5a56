import type { PointerEvent } from 'react'
import { useNotifier } from '#platform'
import type { WriteModel } from '../model/WriteModel.ts'
import styles from './SendButton.module.css'

interface Props {
  model: WriteModel
  className: string
  onClick: () => void
}

/** Sends what the fan has written, and is dim as long as that takes. */
export function SendButton({ model, className, onClick }: Props) {
  const isSending = useNotifier(model, (draft) => draft.isSending)
  return (
    <button
      type="button"
      className={`${styles.button} ${className}`}
      aria-disabled={isSending}
      onPointerDown={keepKeyboard}
      onClick={onClick}
    >
      发送
    </button>
  )
}

const keepKeyboard = (event: PointerEvent) => event.preventDefault()

import { type ComponentProps, type CSSProperties, type KeyboardEvent, useState } from 'react'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import { fitText, type TextRule } from './fitText.ts'
import { isSendKey } from './isSendKey.ts'
import styles from './TextField.module.css'

type Taken =
  | keyof TextRule
  | 'type'
  | 'value'
  | 'defaultValue'
  | 'onChange'
  | 'onSubmit'
  | 'onKeyDown'
  | 'onCompositionEnd'

export interface TextFieldProps extends TextRule, Omit<ComponentProps<'input'>, Taken> {
  /** The text, where the owner keeps it and may change it. */
  value?: string
  type?: 'text' | 'tel' | 'password'
  /** The text at the start, where the field keeps it. */
  defaultValue?: string
  onChange?(text: string): void
  /** The keyboard's last key. */
  onSubmit?(text: string): void
  /** Grows with its text, up to so many lines. */
  lines?: number
}

/** Takes text of one kind and up to one length, also from an input method. It looks as its owner wants. */
export function TextField({
  value,
  defaultValue = '',
  onChange,
  onSubmit,
  lines = 1,
  allows,
  instead,
  max,
  sizeOf,
  className = '',
  style,
  ...attributes
}: TextFieldProps) {
  const [own, setOwn] = useState(defaultValue)
  // What an input method is still writing stays as it is, or its work would be torn apart.
  const [draft, setDraft] = useState<string | null>(null)
  const text = value ?? own

  const take = (field: HTMLInputElement, isComposing: boolean) => {
    const typed = field.value
    const fit = fitText(typed, field.selectionEnd ?? typed.length, { allows, instead, max, sizeOf })
    setDraft(isComposing ? typed : null)
    if (!isComposing && fit.text !== typed) {
      field.value = fit.text
      field.setSelectionRange(fit.caret, fit.caret)
    }
    if (fit.text === text) return
    setOwn(fit.text)
    if (onChange) SafeNotify.notify1(onChange, fit.text)
  }
  const submit = (event: KeyboardEvent) => {
    if (!onSubmit || !isSendKey(event)) return
    event.preventDefault()
    SafeNotify.notify1(onSubmit, text)
  }

  // Both take the same attributes.
  const Field = (lines > 1 ? 'textarea' : 'input') as 'input'
  return (
    <Field
      {...attributes}
      className={`${styles.field} ${className}`}
      style={{ '--lines': lines, ...style } as CSSProperties}
      value={draft ?? text}
      onChange={({ target, nativeEvent }) => take(target, (nativeEvent as InputEvent).isComposing)}
      onCompositionEnd={({ currentTarget }) => take(currentTarget, false)}
      onKeyDown={submit}
    />
  )
}

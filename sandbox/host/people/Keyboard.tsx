import type { MouseEvent } from 'react'
import type { Field } from './Looker.ts'

const letters = ['qwertyuiop', 'asdfghjkl', 'zxcvbnm']
const digits = ['123', '456', '789', '0']
const enterKeys: Record<string, string> = {
  send: '发送',
  search: '搜索',
  done: '完成',
  next: '下一项',
  go: '前往',
}

const type = (text: string) => document.execCommand('insertText', false, text)

/** Types into the app's field, also with the fingers; the developer's own keys work beside it. */
export function Keyboard({ field, height, onHide }: { field: Field; height: number; onHide: () => void }) {
  const isNumeric =
    /^(numeric|decimal|tel)$/.test(field.inputMode) || /^(number|tel)$/.test(field.getAttribute('type') ?? '')
  const press = (event: MouseEvent<HTMLElement>) => {
    const key = event.target instanceof HTMLButtonElement ? event.target.value : ''
    if (key === 'hide') onHide()
    else if (key === 'delete') document.execCommand('delete')
    else if (key === 'enter') enter(field)
    else type(key)
  }
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the keys inside are buttons
    <div
      className="keyboard"
      style={{ height }}
      onPointerDown={keepFocus}
      onMouseDown={keepFocus}
      onClick={press}
    >
      {(isNumeric ? digits : letters).map((row) => (
        <div key={row}>
          {[...row].map((key) => (
            <button type="button" key={key} value={key} tabIndex={-1}>
              {key}
            </button>
          ))}
        </div>
      ))}
      <div>
        <button type="button" className="word" value="hide" tabIndex={-1}>
          收起
        </button>
        <button type="button" value=" " tabIndex={-1} style={{ flex: 3 }} aria-label="空格" />
        <button type="button" className="word" value="delete" tabIndex={-1}>
          删除
        </button>
        <button type="button" className="word" value="enter" tabIndex={-1}>
          {enterKeys[field.enterKeyHint] ?? '换行'}
        </button>
      </div>
    </div>
  )
}

const keepFocus = (event: { preventDefault(): void }) => event.preventDefault()

function enter(field: Field): void {
  const isFree = field.dispatchEvent(
    new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true }),
  )
  if (!isFree) return
  if (field instanceof HTMLInputElement) field.form?.requestSubmit()
  else type('\n')
}

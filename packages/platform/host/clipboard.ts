import { service } from './service.ts'

export interface Clipboard {
  /** Whether the text is there now; many web views refuse it. */
  write(text: string): Promise<boolean>
}

export const clipboard = service('clipboard', { write: copyThroughBrowser })

/** Answers whether it worked. */
export const copyText = (text: string): Promise<boolean> => clipboard.write(text)

export async function copyThroughBrowser(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return copySelected(text)
  }
}

/** The older way, open to some pages that have no clipboard. */
function copySelected(text: string): boolean {
  const focused = document.activeElement
  const field = document.createElement('textarea')
  field.value = text
  field.readOnly = true
  field.style.cssText = 'position:fixed;top:0;opacity:0'
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  if (focused instanceof HTMLElement) focused.focus({ preventScroll: true })
  return isCopied
}

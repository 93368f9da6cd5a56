import type { KeyboardEvent } from 'react'

/** Whether this is the keyboard's last key, and doesn't just end a word that an input method is composing. */
export function isSendKey({ key, nativeEvent }: KeyboardEvent): boolean {
  // An iPhone tells of that key after the word's end, as of any that its input method has used.
  return key === 'Enter' && !nativeEvent.isComposing && nativeEvent.keyCode !== 229
}

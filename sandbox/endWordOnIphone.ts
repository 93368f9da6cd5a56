/** The key that ends a pinyin word, as an iPhone reports it: after the word, with the code of a key that is used up. */
export function endWordOnIphone(field: Element): void {
  field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode: 229, bubbles: true }))
}

export interface TextRule {
  /** Matches a character that may enter. */
  allows?: RegExp
  /** What any other leaves in its place; nothing unless given. */
  instead?: string
  max?: number
  /** How much of the maximum a character takes; 1 unless given. */
  sizeOf?(character: string): number
}

/** What may stay of a text that was just typed or pasted up to the caret. Where it is too long, the new part gives way. */
export function fitText(
  text: string,
  caret: number,
  { allows, instead = '', max = Infinity, sizeOf = () => 1 }: TextRule,
) {
  const isAllowed = (character: string) => !allows || character.search(allows) >= 0
  const enter = (part: string) =>
    [...part].flatMap((typed) => {
      // Wide digits, as in １３８, enter as plain ones where only those may.
      const character = !isAllowed(typed) && /[０-９]/.test(typed) ? typed.normalize('NFKC') : typed
      return isAllowed(character) ? character : [...instead]
    })
  const before = enter(text.slice(0, caret))
  const after = enter(text.slice(caret))
  let size = [...before, ...after].reduce((sum, character) => sum + sizeOf(character), 0)
  while (size > max) size -= sizeOf((before.pop() ?? after.pop())!)
  const head = before.join('')
  return { text: head + after.join(''), caret: head.length }
}

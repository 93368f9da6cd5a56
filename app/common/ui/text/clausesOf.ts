/** The clauses of a message, each with its punctuation; a line break stands alone. */
export function clausesOf(message: string): string[] {
  return message.match(/\n|[^\n，。！？；]*[，。！？；]+[”’」》）]*|[^\n，。！？；]+/g) ?? []
}

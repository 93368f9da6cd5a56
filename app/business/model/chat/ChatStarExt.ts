import type { ChatStar } from '#business/bean/chat/ChatStar.ts'

/** Marks a name in a script: "<s:…>" the star's, "<u:…>" the fan's. */
type Tag = 's' | 'u'
const tokens = (tag: Tag) => new RegExp(`<${tag}:([^>]+)>`, 'g')

/** Puts names into the texts of scripts. */
export class ChatStarExt {
  static replaceControlStr(tag: Tag, text: string, value: string): string {
    return text.replace(tokens(tag), () => value)
  }

  /** Leaves the word that stands in the script. */
  static removeControlStr(tag: Tag, text: string): string {
    return text.replace(tokens(tag), (_token, word: string) => word)
  }

  /** For what the fan says. */
  static formatUseMsg(star: ChatStar, text: string | null): string {
    return ChatStarExt.replaceControlStr('s', text ?? '', star.finalStarName)
  }

  /** For what the star says; `userName` stands where the star has no name of its own for the fan. */
  static formatStarMsg(star: ChatStar, text: string | null, userName: string | null): string {
    const name = star.forNamed || userName
    return name
      ? ChatStarExt.replaceControlStr('u', text ?? '', name)
      : ChatStarExt.removeControlStr('u', text ?? '')
  }
}

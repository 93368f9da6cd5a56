import type { ChatTopicPackage } from '#business/bean/chat/ChatTopicPackage.ts'

/**
 * What a fan sees who opens a conversation: the lines read before, and what the star goes on to say without being
 * asked. It rests at a question, at the end, and before a line of the fan's; never on one, where nobody could go on.
 */
export function readOn(record: readonly number[], script: ChatTopicPackage): number[] {
  const read = [...record]
  if (read.length === 0 && script.curMessage(1)) read.push(1)
  for (;;) {
    const last = script.curMessage(read.at(-1) ?? null)
    const [next] = script.nextOf(read)
    if (!last || last.isQuestion || next === undefined) return read
    if (script.curMessage(next)?.isProtagonist && !last.isProtagonist) return read
    read.push(next)
  }
}

import { lastAt } from '../time.ts'

export interface Conversation {
  name: string
  startAt: number
  /** It begins only so many seconds after the fan has looked at the chats for the first time. */
  secondsLater?: number
  lines: ScriptLine[]
}

/** One line in the form of the files that the app downloads. */
export interface ScriptLine {
  MessageId: number
  NextMessageIds: number[]
  IsProtagonist: boolean
  MessageType: 0 | 1
  Message: string
  MessageImagePath: string
  MessageInterval: number
  PreviousMessage: string
}

/**
 * Reads a conversation that began so many days ago, at an hour that suits its words:
 *
 *     The star says this.
 *     [lanlan-view]          a picture of the sample media
 *     > An answer            the fan picks one of the answers that stand together
 *       What the star says to it.
 *     > Another answer
 *       And to this one.
 *     + This comes at once, without a wait.
 *     From here on it goes on the same way for both.
 */
export function conversation(name: string, daysAgo: number, clock: string, text: string): Conversation {
  const lines: ScriptLine[] = []
  // The lines that the next one follows, and the question whose answers are being read.
  let open: ScriptLine[] = []
  let question: { line: ScriptLine; ends: ScriptLine[] } | null = null

  for (const row of text.split('\n').filter((each) => each.trim() !== '')) {
    const isAnswer = row.trimStart().startsWith('> ')
    const inAnswer = row.startsWith('  ')
    const line = read(row.trim(), lines.length + 1)
    if (isAnswer) {
      question ??= { line: open[0], ends: [] }
      if (open[0] !== question.line) question.ends.push(...open)
      open = [question.line]
    } else if (!inAnswer && question) {
      open.push(...question.ends)
      question = null
    }
    for (const before of open) before.NextMessageIds.push(line.MessageId)
    open = [line]
    lines.push(line)
  }
  return { name, startAt: lastAt(clock, daysAgo), lines }
}

function read(row: string, MessageId: number): ScriptLine {
  const picture = row.match(/^\[(.+)\]$/)?.[1]
  const answer = row.startsWith('> ') ? row.slice(2) : null
  const atOnce = row.startsWith('+ ')
  const typed = answer === null && !atOnce && MessageId > 1
  return {
    MessageId,
    NextMessageIds: [],
    IsProtagonist: answer !== null,
    MessageType: picture ? 1 : 0,
    Message: picture ? '' : (answer ?? row.replace(/^\+ /, '')),
    MessageImagePath: picture ? `media:${picture}.webp` : '',
    MessageInterval: typed ? (picture ? 1.6 : Math.min(0.6 + row.length * 0.06, 2.4)) : 0,
    PreviousMessage: typed ? (picture ? '正在发送图片…' : '对方正在输入…') : '',
  }
}

/*
 * Writes a row for each action around a comment's replies, carrying only the action code.
 */
import { integer } from '#platform'
import { reportTable } from '#tellus'

const PostReplayTracer = reportTable('lumaroo_reply_detail', { action: integer })

export class PostReplayReporter {
  /** 1 opened, 5 keyboard shown, 6 reply sent. */
  static reportAll(action: number): void {
    new PostReplayTracer({ action }).report()
  }
}

import { ActionSheet } from '#common/ui/dialog/ActionSheet.tsx'

interface Actions {
  openReplies: () => void
  remove: () => void
  /** Sends a usage row of the comment. */
  report: (action: number) => void
}

/** For a comment on a post that the fan may delete: it takes its replies with it, so the fan is asked once more. */
export async function showCommentMenu(actions: Actions): Promise<void> {
  const chosen = await ActionSheet.show({
    actions: [
      { text: '回复', value: 'reply' },
      { text: '删除', value: 'delete' },
    ],
  }).closed
  if (chosen === 'reply') {
    actions.openReplies()
    actions.report(11)
  }
  if (chosen === 'delete') {
    void confirmDeletion(actions)
    actions.report(12)
  }
}

async function confirmDeletion({ remove, report }: Actions): Promise<void> {
  const hint = '删除评论后,评论下的所有回复会被删除'
  const chosen = await ActionSheet.show({ hint, actions: [{ text: '删除', value: 'delete' }] }).closed
  if (chosen === null) return
  remove()
  report(12)
}

/** For a reply that the fan may delete. */
export async function showReplyMenu(remove: () => void): Promise<void> {
  const chosen = await ActionSheet.show({ actions: [{ text: '删除', value: 'delete' }] }).closed
  if (chosen !== null) remove()
}

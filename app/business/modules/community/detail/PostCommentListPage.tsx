import { type MouseEvent, type RefObject, useRef } from 'react'
import { ItemList } from '#business/base/ItemList.tsx'
import { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import { PostReplayReporter } from '#business/report/community/PostReplayReporter.ts'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { type EntryHandle, type OpenPage, useNotifier } from '#platform'
import { CommitListItem } from '../comment/CommitListItem.tsx'
import { closeWithPost } from './closeWithPost.ts'
import styles from './PostCommentListPage.module.css'
import { TopicCommentsReplyModel } from './TopicCommentsReplyModel.ts'
import { WriteBar } from './WriteBar.tsx'

export const open: OpenPage = ({ comment, delete: mayDelete }, life, page) => {
  if (!(comment instanceof CommentsBean)) throw new TypeError('no comment to show the replies of')
  const model = life.own(new TopicCommentsReplyModel(comment, page))
  model.start(life)
  closeWithPost(comment.postId, life, page)
  PostReplayReporter.reportAll(1)
  return <PostCommentListPage model={model} mayDelete={mayDelete === true} page={page} />
}

interface Props {
  model: TopicCommentsReplyModel
  /** The post is the fan's own, and so is every word on it. */
  mayDelete: boolean
  page: EntryHandle
}

function PostCommentListPage({ model, mayDelete, page }: Props) {
  const field = useRef<HTMLTextAreaElement>(null)
  const { comment, replyList } = model
  const answer = (reply: CommentsBean) => {
    model.answer(reply)
    field.current?.focus()
  }
  const reply = (each: CommentsBean) => (
    <CommitListItem
      comment={each}
      isReplay
      deleteFlag={mayDelete}
      greyBackground
      onDataChange={() => void replyList.remove(each)}
      onReplyTo={answer}
    />
  )
  const head = <CommitListItem comment={comment} hideDivider onDataChange={() => page.close(true)} />
  return (
    <PageTitle title={`${comment.replyNum ?? 0}条回复`}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the taps belong to what lies inside */}
      <div className={styles.body} onMouseDown={keepKeyboard}>
        <ItemList list={replyList} header={head} item={reply} empty={<div className={styles.end} />} />
        <ReplyBar model={model} field={field} />
      </div>
    </PageTitle>
  )
}

interface BarProps {
  model: TopicCommentsReplyModel
  field: RefObject<HTMLTextAreaElement | null>
}

function ReplyBar({ model, field }: BarProps) {
  const name = useNotifier(model, ({ replyTarget }) => replyTarget && (replyTarget.userName ?? ''))
  const hint = (isWriting: boolean) => {
    if (name !== null) return `回复 ${name} :`
    return isWriting ? '写评论' : '回复评论：'
  }
  return <WriteBar model={model.draft} hint={hint} field={field} />
}

/** A tap on a reply or a thumb takes nothing from the field. */
function keepKeyboard(event: MouseEvent): void {
  if (!(event.target instanceof HTMLTextAreaElement)) event.preventDefault()
}

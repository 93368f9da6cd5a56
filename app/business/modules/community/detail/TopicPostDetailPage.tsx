/*
 * Opens the page of one post, with its comments below and a bar to write one. The opener builds
 * two models that live as long as the page: TopicDetailModel holds the post and the comments,
 * WriteModel the text being written, which it sends through the first. The view draws from both
 * and hands the fan's choices back to them. Deleting goes through TopicCenterModel, and the page
 * closes on the event that tells of it, not on the button's own account.
 */
import { useRef } from 'react'
import type { PostOrder } from '#business/api/community/TopicApi.ts'
import { AnswerLayout } from '#business/base/answer/AnswerLayout.tsx'
import { ItemList } from '#business/base/ItemList.tsx'
import type { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import type { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import { PostDetailReporter } from '#business/report/community/PostDetailReporter.ts'
import { CustomDialogPro } from '#common/ui/dialog/question/CustomDialogPro.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { type OpenPage, useNotifier } from '#platform'
import { whenBack } from '#system/utils/whenBack.ts'
import { CommitListItem } from '../comment/CommitListItem.tsx'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'
import { WriteModel } from '../model/WriteModel.ts'
import { MainListItem } from '../post/MainListItem.tsx'
import { OrderRow } from '../ui/OrderRow.tsx'
import { closeWithPost } from './closeWithPost.ts'
import { TopicDetailModel } from './TopicDetailModel.ts'
import styles from './TopicPostDetailPage.module.css'
import { WriteBar } from './WriteBar.tsx'

/** Only our own pages know whose post it is: a link's "deleteFlag" is a text and counts for nothing. */
export const open: OpenPage = ({ post_id, deleteFlag }, life, page) => {
  // A link brings the id as text, our own pages may bring a number; both become text here. A
  // missing id becomes '' and is refused before any model exists.
  const postid = String(post_id ?? '')
  if (postid === '') throw new TypeError('no post to show')
  const model = life.own(new TopicDetailModel(postid))
  const draft = life.own(
    new WriteModel({
      about: `post ${postid}`,
      send: model.comment,
      onKeyboard: (isShown) => isShown && PostDetailReporter.reportAll(14, { postid }),
      onSent: () => PostDetailReporter.reportAll(15, { postid }),
    }),
  )
  // One call loads both parts: the comment list's refresh action also loads the post.
  model.refresh()
  draft.start(life)
  closeWithPost(postid, life, page)
  // Coming back reloads instead of refreshing, so that the fan keeps their place in the comments.
  whenBack(life, model.reload)
  PostDetailReporter.reportAll(1, { postid })
  return <TopicPostDetailPage model={model} draft={draft} mayDelete={deleteFlag === true} />
}

interface Props {
  model: TopicDetailModel
  draft: WriteModel
  /** The post is the fan's own. */
  mayDelete: boolean
}

function TopicPostDetailPage({ model, draft, mayDelete }: Props) {
  const field = useRef<HTMLTextAreaElement>(null)
  // A deleted comment is taken out through the model, which also loads the post again, since its
  // number of comments stands in the header.
  const comment = (each: CommentsBean) => (
    <CommitListItem
      comment={each}
      isRootComment
      deleteFlag={mayDelete}
      onDataChange={() => model.remove(each)}
    />
  )
  return (
    <PageTitle title="" action={mayDelete && <DeleteButton model={model} />}>
      <div className={styles.body}>
        <AnswerLayout answer={model.postDetail} retry={model.refresh}>
          {(post) => (
            <>
              <ItemList
                list={model.commentList}
                header={<Head model={model} post={post} />}
                item={comment}
                empty={<p className={styles.end}>还没有评论，来说第一句吧</p>}
              />
              <WriteBar
                model={draft}
                hint={(isWriting) => (isWriting ? '写评论' : '写评论:')}
                field={field}
              />
            </>
          )}
        </AnswerLayout>
      </div>
    </PageTitle>
  )
}

function DeleteButton({ model }: { model: TopicDetailModel }) {
  // Hidden until there is a post: while it loads, or when it can't be had, data is null and there
  // is nothing to delete.
  const isThere = useNotifier(model.postDetail, ({ data }) => data !== null)
  // Nothing is closed here. closeWithPost listens for topicPostDeleted and closes the pages of
  // this post, this one among them.
  const remove = async () => {
    if (await askToDelete()) await TopicCenterModel.deletePost(model.postId)
  }
  return (
    isThere && (
      <button type="button" className={styles.delete} onClick={remove}>
        删除
      </button>
    )
  )
}

function Head({ model, post }: { model: TopicDetailModel; post: TopicDetailItemBean }) {
  const tag = useNotifier(model.commentList, (comments) => comments.tag)
  // Reports the tap even when that order is already chosen: 7 for "hot", 8 for the other.
  const choose = (chosen: PostOrder) => {
    model.commentList.choose(chosen)
    PostDetailReporter.reportAll(chosen === 'hot' ? 7 : 8, { postid: model.postId })
  }
  return (
    <>
      <MainListItem post={post} />
      <div className={styles.band} />
      <OrderRow title={`评论（${post.commentNum ?? 0}）`} order={tag} onChoose={choose} />
    </>
  )
}

/**
 * Only the positive button closes with true. The negative and the close button give false, and any
 * other result counts as a no, too.
 */
async function askToDelete(): Promise<boolean> {
  const dialog = CustomDialogPro.show({
    content: '确定删除该帖子？',
    negativeBtn: { text: '取消', onClickBtn: (asked) => asked.close(false) },
    positiveBtn: { text: '确定', onClickBtn: (asked) => asked.close(true) },
    withCloseBtn: true,
    onClickCloseBtn: (asked) => asked.close(false),
  })
  return (await dialog.closed) === true
}

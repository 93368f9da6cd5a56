import type { ReactNode } from 'react'
import { ItemList } from '#business/base/ItemList.tsx'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { changed, type Life } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { dropDeletedPosts } from '../../model/dropDeletedPosts.ts'

interface Options {
  title: string
  request: (page: number) => Promise<HttpResult<MsgCommentBean[]>>
  item: (message: MsgCommentBean) => ReactNode
  /** The fan sees all that came until then; without a time, all that is known of so far. */
  markRead: (newest?: number) => Promise<void>
  /** A message stays when its comment is deleted, and says so. */
  keepsDeleted?: boolean
}

/** A page of what others did with the fan's posts and comments, the newest first. */
export function openReceivedList(
  life: Life,
  { title, request, item, markRead, keepsDeleted = false }: Options,
): ReactNode {
  const list = life.own(
    new ListState(
      pagedList(request, (messages) => messages, { untilEmpty: true, keyOf: ({ key }) => key }),
      { onDataLoaded: ({ data }) => void markRead(data?.[0]?.createAt ?? undefined) },
    ),
  )
  dropDeletedPosts(life, list, ({ post }) => post?.id)
  const onCommentDeleted = ({ payload }: { payload: string | null }) => {
    // It takes its answers with it.
    const isAbout = ({ comment }: MsgCommentBean) =>
      [comment?.id, comment?.parentId].some((id) => String(id) === payload)
    const gone = list.items.filter(isAbout)
    if (!keepsDeleted) return void list.remove(...gone)
    for (const message of gone) {
      message.comment = null
      changed(message)
    }
    void list.reload()
  }
  life.onEnd(EasyEvents.register('topicCommentDeleted', { valueListener: onCommentDeleted }))
  void markRead()
  void list.refresh()
  return (
    <PageTitle title={title}>
      <ItemList list={list} item={item} empty={<BasePageEmptyWidget emptyText={`还没有${title}`} />} />
    </PageTitle>
  )
}

/*
 * Shows a member's posts under a header built from the route's parameters. The opener checks the
 * id, starts the model and returns at once, while the loads go on behind the page. Whether the
 * page is the fan's own is asked again when the user model changes, and switches header, heading
 * and rows together.
 */
import { ItemList } from '#business/base/ItemList.tsx'
import type { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { linkedPull } from '#business/ui/header/linkedPull.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { type OpenPage, useNotifier, useProvided } from '#platform'
import { FeedPost } from '../post/FeedPost.tsx'
import { TopicFonts } from '../TopicFonts.ts'
import { TopicUserModel } from './TopicUserModel.ts'
import styles from './TopicUserPage.module.css'
import { type Member, TopicUserPanelHeader } from './TopicUserPanelHeader.tsx'

const textOf = (param: unknown) => (typeof param === 'string' ? param : '')

/** A member and their posts. Name, face and identity are those that the fan saw on the way here. */
export const open: OpenPage = ({ userid, useravatar, user_name, userIdentity }, life) => {
  const userId = textOf(userid)
  // Without an id there is nothing to load, so opening fails before a model is made.
  if (userId === '') throw new TypeError('no member to show')
  const model = life.own(new TopicUserModel(userId))
  void model.start(life)

  const member = { avatar: textOf(useravatar), name: textOf(user_name), identity: textOf(userIdentity) }
  // The pull is made here and not in the component, so renders keep sharing the same one between
  // list and header.
  return <TopicUserPage model={model} member={member} pull={linkedPull()} />
}

interface Props {
  model: TopicUserModel
  member: Member
  pull: ReturnType<typeof linkedPull>
}

function TopicUserPage({ model, member, pull }: Props) {
  // Listens to the user model but reads the answer from the page's model, which does not notify by
  // itself. A login thus turns "Ta" into "我" without opening the page again.
  const isMe = useNotifier(useProvided(UserModel), () => model.isMe)
  return (
    <ItemList
      list={model.userPostList}
      pull={pull}
      header={<TopicUserPanelHeader member={member} isMe={isMe} pull={pull.link} />}
      above={
        <h2 className={styles.count} style={TopicFonts.userPageCount}>
          {isMe ? '我' : 'Ta'}发布的
        </h2>
      }
      item={isMe ? ownPost : post}
      height={220}
      empty={<BasePageEmptyWidget emptyText="还没有发过帖子" />}
    />
  )
}

/**
 * Kept outside the component, so the list gets the same function at each render until isMe
 * changes.
 */
const post = (each: TopicDetailItemBean) => <FeedPost post={each} inset={12} isWhole />
const ownPost = (each: TopicDetailItemBean) => <FeedPost post={each} inset={12} isWhole isOwn />

import type { ReactNode } from 'react'
import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { CustomButton } from '#common/ui/button/CustomButton.tsx'
import { serviceLocator } from '#platform'
import { useDateLogic } from '../../dateLogic.ts'
import { TopicFonts } from '../../TopicFonts.ts'
import { OfficialBadge } from '../../ui/OfficialBadge.tsx'
import { tapOutsideControls } from '../../ui/tapOutsideControls.ts'
import styles from './MessageFrame.module.css'

interface Props {
  message: MsgCommentBean
  /** The sender's face was tapped. */
  onSender: () => void
  /** Stands at the right end of the sender's row. */
  action?: ReactNode
  text: ReactNode
  /** What it is about. */
  children: ReactNode
}

/** On their own post fans may delete. */
function openPostOf({ post }: MsgCommentBean): void {
  const isOwn = String(post?.user?.id) === serviceLocator.get(UserModel).userId
  HomePageRouteHelper.toTopicDetailPage(post?.id ?? null, { deleteFlag: isOwn })
}

/** Who sent a message and when, above what it says. A tap opens the post. */
export function MessageFrame({ message, onSender, action, text, children }: Props) {
  const { user, createAt } = message
  const date = useDateLogic(createAt)
  const openSender = () => {
    onSender()
    if (user) HomePageRouteHelper.toMineMainPage(user)
  }
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a tap on the words is a short cut
    <article className={styles.message} onClick={tapOutsideControls(() => openPostOf(message))}>
      <header className={styles.sender}>
        <CustomButton width={36} height={36} radius="50%" label="对方主页" onClick={openSender}>
          <UserAvatar url={user?.avatar ?? null} size={36} />
        </CustomButton>
        <div className={styles.name}>
          <span style={TopicFonts.receivedFavourName}>{user?.nickname}</span>
          <OfficialBadge identity={user?.identity ?? null} look="row" />
          <time style={TopicFonts.receivedFavourTime}>{date}</time>
        </div>
        {action}
      </header>
      <p className={styles.text} style={TopicFonts.receivedFavourContent}>
        {text}
      </p>
      {children}
    </article>
  )
}

import { UserModel, UserVerifyState } from '#business/model/UserModel.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import {
  HeaderBar,
  HeaderFoot,
  HeaderPicture,
  HeaderWithRefresh,
} from '#common/ui/refresh/HeaderWithRefresh.tsx'
import { type PullState, useNotifier, useProvided } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { TopicFonts } from '../TopicFonts.ts'
import { OfficialBadge } from '../ui/OfficialBadge.tsx'
import styles from './TopicUserPanelHeader.module.css'

export interface Member {
  avatar: string | null
  name: string | null
  identity: string | null
}

/** The white strip reaches below the bar, also when nothing else is left of the header. */
const barHeight = 44 + 12

/** A member before the evening sea. What is known of the fan changes here as soon as it does. */
export function TopicUserPanelHeader(props: { member: Member; isMe: boolean; pull: PullState }) {
  const { member, isMe, pull } = props
  return (
    <HeaderWithRefresh
      linkNotifier={pull}
      barHeight={barHeight}
      expandedHeight={ScreenUtil.statusBarHeight + 44 + 106}
      keepsStatusBar
      contentDelegate={{
        build: () => (
          <>
            <HeaderPicture>
              <Sea />
            </HeaderPicture>
            <HeaderFoot>
              {isMe ? <Me /> : <Face {...member} />}
              <div className={styles.strip} />
            </HeaderFoot>
            <HeaderBar>
              <div className={styles.bar}>
                <BackButton />
              </div>
            </HeaderBar>
          </>
        ),
      }}
    />
  )
}

function Me() {
  const user = useNotifier(useProvided(UserModel))
  return (
    <Face avatar={user.userAvatar} name={user.userName} identity={user.userInfo?.identity ?? null}>
      <button
        type="button"
        className={styles.edit}
        style={TopicFonts.userPageEdit}
        onClick={() => RouteToPage.toPage('/topic/mine/edit')}
      >
        编辑资料
      </button>
      {user.verifyState === UserVerifyState.inReview && (
        <span className={styles.check} style={TopicFonts.userPageCheck}>
          审核中
        </span>
      )}
    </Face>
  )
}

function Face({ avatar, name, identity, children }: Member & { children?: React.ReactNode }) {
  return (
    <div className={styles.member}>
      <UserAvatar url={avatar} size={70} placeHolder="mine_photo_default" className={styles.avatar} />
      <div className={styles.about}>
        <h1 className={styles.name} style={TopicFonts.userPagerName}>
          <span>{name}</span>
          <OfficialBadge identity={identity} look="header" />
        </h1>
        <div className={styles.actions}>{children}</div>
      </div>
    </div>
  )
}

function Sea() {
  return (
    <div className={styles.sea}>
      <svg viewBox="0 0 390 194" preserveAspectRatio="xMidYMax slice" aria-hidden>
        <defs>
          <linearGradient id="member-sun" x2="0" y2="1">
            <stop stopColor="#fff" stopOpacity=".75" />
            <stop offset="1" stopColor="#fff" stopOpacity="0" />
          </linearGradient>
        </defs>
        <circle cx="306" cy="104" r="58" fill="url(#member-sun)" />
        <path
          d="M-10 150q25-12 50 0t50 0t50 0t50 0t50 0t50 0t50 0t50 0V194H-10z"
          fill="#7466e0"
          opacity=".35"
        />
        <path d="M-30 168q30-12 60 0t60 0t60 0t60 0t60 0t60 0t60 0V194H-30z" fill="#5f56d8" opacity=".35" />
      </svg>
    </div>
  )
}

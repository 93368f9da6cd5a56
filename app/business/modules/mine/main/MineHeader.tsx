/*
 * Shows who the fan is, or two login buttons, and changes between them as the user model's login
 * state does. A login goes through `start`, which marks the buttons as busy, into `logIn`, which
 * looks for the other app, begins the login and reports both the tap and the outcome. The page's
 * handle is passed down for the invitation alone, which has to know whether the page is still open
 * when its answers arrive.
 */
import { useState } from 'react'
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_me_page } from '#business/report/mine/lumaroo_me_page.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { type AccountType, hasLoginApp, logInWith } from '#common/login/accountLogin.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginReport } from '#common/login/LoginReport.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { LoginType } from '#login'
import { type EntryHandle, useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { inviteFriends } from '../invitation/inviteFriends.ts'
import styles from './MineHeader.module.css'

/** Who the fan is, or the ways to log in. */
export function MineHeader({ page }: { page: EntryHandle }) {
  const isLogined = useNotifier(useProvided(UserModel), (user) => user.isLogined)
  return <section className={styles.header}>{isLogined ? <Fan page={page} /> : <Logins />}</section>
}

function Fan({ page }: { page: EntryHandle }) {
  // Follows the whole model without a selector, as the avatar, the name and the id are all read
  // from it.
  const user = useNotifier(useProvided(UserModel))
  return (
    <>
      <button type="button" className={styles.avatar} aria-label="我的主页" onClick={() => openMember(user)}>
        <UserAvatar url={user.userAvatar} size={60} placeHolder="mine_photo_default" />
      </button>
      <div className={styles.name}>
        <h2>{user.userName}</h2>
        <p>ID:{user.userId}</p>
      </div>
      <button type="button" className={styles.invite} onClick={() => void inviteFriends(page)}>
        邀请好友
      </button>
    </>
  )
}

/**
 * The id comes from the login and the rest from the model. The identity is null as long as there
 * is no `userInfo`.
 */
function openMember({ userAvatar, userName, userInfo }: UserModel): void {
  HomePageRouteHelper.toMineMainPage({
    id: LoginHelper.uid,
    avatar: userAvatar,
    nickname: userName,
    identity: userInfo?.identity ?? null,
  })
}

function Logins() {
  const [isWaiting, setWaiting] = useState(false)
  const start = (type: AccountType, action: 2 | 3) => {
    setWaiting(true)
    // `finally` takes the mark away on each way out, also when the app is missing or the login
    // fails.
    void logIn(type, action).finally(() => setWaiting(false))
  }
  return (
    <div className={styles.logins} aria-busy={isWaiting}>
      <button type="button" onClick={() => start(LoginType.qq, 2)}>
        <Picture name="mine_login_by_qq_ic" width={28} />
        {K.qqLogin}
      </button>
      <button type="button" onClick={() => start(LoginType.weChat, 3)}>
        <Picture name="mine_login_by_wx_ic" width={28} />
        {K.weChatLogin}
      </button>
    </div>
  )
}

/** The action stands for the button in both tables. */
async function logIn(type: AccountType, action: 2 | 3): Promise<void> {
  // Without the app there is no login to report, so this has to stand before both reports.
  if (!(await hasLoginApp(type))) return
  // The promise is kept and not awaited here. Waiting at this point would report the tap, 3 for
  // WeChat, only after the outcome, which is 4.
  const ended = logInWith(type, (state) =>
    LoginReport.reportEx(4, 2, { result: LoginReport.getResult(type, state) }),
  )
  lumaroo_me_page.reportAll(action)
  LoginReport.reportEx(action, 2)
  // Keeps the caller's busy mark up until the login is over.
  await ended
}

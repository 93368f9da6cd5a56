import { useState } from 'react'
import { type AccountType, hasLoginApp, logInWith } from '#common/login/accountLogin.ts'
import { LoginDialogReport } from '#common/login/LoginDialogReport.ts'
import { type LoginDialogOptions, LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginReport } from '#common/login/LoginReport.ts'
import { blurred } from '#common/ui/dialog/grounds.ts'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { type LoginListener, LoginState, LoginType } from '#login'
import { rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import styles from './LoginDialog.module.css'

/** Asks for a QQ or WeChat login; opened through `LoginHelper.showLoginUI` alone. */
export class LoginDialog {
  static show(options: LoginDialogOptions): void {
    const { source, onClose } = options
    const dialog = rootNavigator.dialog<boolean>(
      (life) => {
        // A page that a notification opened: what asks for a login there could open no second dialog.
        life.onCover(() => dialog.close(false))
        return (
          <LoginPanel
            {...options}
            onCancel={() => {
              LoginDialogReport.reportEx(4, source)
              dialog.close(false)
            }}
            onLogin={(type) => logIn(type, source)}
          />
        )
      },
      { ...blurred, barrierDismissible: false, onLeave: () => 'stay' },
    )
    // Any account will do, also one whose login began in an earlier dialog and ends only now.
    const onLogin: LoginListener = (type, state) => {
      if (state === LoginState.success && type !== LoginType.device) dialog.close(true)
    }
    const stopListening = LoginHelper.registerListener(onLogin)
    void dialog.closed.then((success) => {
      stopListening()
      onClose(success === true)
    })
  }
}

async function logIn(type: AccountType, source: number | null): Promise<void> {
  if (!(await hasLoginApp(type))) return
  await logInWith(type, (state) =>
    LoginDialogReport.reportEx(5, source, { result: LoginReport.getResult(type, state) }),
  )
}

interface PanelProps {
  title: string | null
  cancelable: boolean
  onCancel: () => void
  onLogin: (type: AccountType) => Promise<void>
}

function LoginPanel({ title, cancelable, onCancel, onLogin }: PanelProps) {
  const [isWaiting, setWaiting] = useState(false)
  const logIn = (type: AccountType) => {
    if (isWaiting) return
    setWaiting(true)
    void onLogin(type).finally(() => setWaiting(false))
  }
  const heading = title === null || title === '' ? K.loginTitle : title
  return (
    <section className={styles.box} aria-label={heading ?? ''}>
      <img className={styles.wave} src={pictureUrl('login_dialog_title_bg')} alt="" />
      <div className={styles.panel} />
      <h1>{heading}</h1>
      <div className={styles.ways} aria-busy={isWaiting}>
        <button type="button" onClick={() => logIn(LoginType.qq)}>
          <Picture name="login_dialog_qq_ic" width={56} />
          {K.qqLogin}
        </button>
        <button type="button" onClick={() => logIn(LoginType.weChat)}>
          <Picture name="login_dialog_wechat_ic" width={56} />
          {K.weChatLogin}
        </button>
      </div>
      {cancelable && (
        <button type="button" className={styles.close} aria-label="关闭" onClick={onCancel}>
          <Picture name="login_dialog_close_ic" width={40} />
        </button>
      )}
    </section>
  )
}

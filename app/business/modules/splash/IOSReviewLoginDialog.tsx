/*
 * Shows a form for an account and a password and passes on only input that it accepts. With
 * iosLogin it compares both with the settings itself and calls back without arguments; otherwise
 * it asks only that both are filled in and hands them to the caller. Refused input brings a toast
 * and leaves the form open with what was typed.
 */
import { type FormEvent, useState } from 'react'
import { CloseButton } from '#common/ui/dialog/CloseButton.tsx'
import { blurred } from '#common/ui/dialog/grounds.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { closeKeyboard, type EntryHandle, rootNavigator } from '#platform'
import { settings } from '#settings'
import styles from './IOSReviewLoginDialog.module.css'

type OnLogin = (account?: string, password?: string) => void

/** Asks the store's reviewer for the account that was made for them. */
export class IOSReviewLoginDialog {
  /**
   * A tap beside the panel does not close it, which leaves the close button and an accepted input.
   * Closing by the button never calls onLoginAccount.
   */
  static show(onLoginAccount: OnLogin, { iosLogin = true } = {}): void {
    rootNavigator.dialog(
      (_life, dialog) => <Panel dialog={dialog} onLoginAccount={onLoginAccount} iosLogin={iosLogin} />,
      { ...blurred, barrierDismissible: false },
    )
  }
}

interface Props {
  dialog: EntryHandle
  onLoginAccount: OnLogin
  iosLogin: boolean
}

function Panel({ dialog, onLoginAccount, iosLogin }: Props) {
  const [account, setAccount] = useState('')
  const [password, setPassword] = useState('')
  const refuse = (message: string) => KToast.show(message, { inverseColor: true })

  const confirm = (event?: FormEvent) => {
    // Submitting the form would load the page anew. The register button calls this without an
    // event.
    event?.preventDefault()
    closeKeyboard()
    if (iosLogin) {
      const isReviewer = account === settings.reviewAccount && password === settings.reviewPassword
      // The empty account is refused on its own, so that a setting left empty cannot match an
      // untouched form.
      if (!isReviewer || account === '') return refuse('账号或密码错误')
      dialog.close()
      onLoginAccount()
    } else {
      if (account === '' || password === '') return refuse('账号或密码不能为空')
      dialog.close()
      onLoginAccount(account, password)
    }
  }

  return (
    <div className={styles.frame}>
      <form className={styles.panel} onSubmit={confirm}>
        <h1>输入账号和密码</h1>
        <input
          aria-label="账号"
          placeholder="请输入账号"
          autoComplete="username"
          value={account}
          onChange={(event) => setAccount(event.target.value)}
        />
        <input
          type="password"
          aria-label="密码"
          placeholder="请输入密码"
          autoComplete="current-password"
          value={password}
          onChange={(event) => setPassword(event.target.value)}
        />
        <button type="button" className={styles.register} onClick={() => confirm()}>
          注册账号
        </button>
        <button type="submit" className={styles.confirm}>
          确认
        </button>
      </form>
      <CloseButton onTap={() => dialog.close()} />
    </div>
  )
}

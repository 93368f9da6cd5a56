import { UserModel } from '#business/model/UserModel.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { ShowDialogWithClose } from '#common/ui/dialog/card/ShowDialogWithClose.tsx'
import { TextField } from '#common/ui/field/TextField.tsx'
import { pictureUrl } from '#common/ui/Picture.tsx'
import { Spinner } from '#common/ui/Spinner.tsx'
import { GradientText } from '#common/ui/text/GradientText.tsx'
import { closeKeyboard, type EntryHandle, useNotifier, useProvided } from '#platform'
import codeField from '../codeField.module.css'
import styles from './InvitationCodeDialog.module.css'
import { InvitationCodeModel } from './InvitationCodeModel.ts'
import { shine } from './shine.ts'

/** Takes the code of the friend who invited the fan. */
export class InvitationCodeDialog {
  static show(): void {
    const model = new InvitationCodeModel()
    const dialog = ShowDialogWithClose.show({
      childWidget: (dialog) => <Card model={model} dialog={dialog} />,
    })
    void dialog.closed.then(() => model.dispose())
  }
}

function Card({ model, dialog }: { model: InvitationCodeModel; dialog: EntryHandle }) {
  const { state } = useNotifier(model)
  if (state === 'welcome') return <Welcome onDone={() => dialog.close()} />
  return (
    <section className={styles.card}>
      <h2>输入邀请码</h2>
      <TextField
        className={`${codeField.field} ${styles.code}`}
        aria-label="邀请码"
        placeholder="请输入邀请码"
        enterKeyHint="done"
        defaultValue={model.code}
        onChange={(code) => {
          model.code = code
        }}
        onSubmit={() => confirm(model)}
      />
      <button type="button" className={styles.confirm} onClick={() => confirm(model)}>
        确认
      </button>
      {state === 'sending' && (
        <div className={styles.sending} role="status">
          <div>
            <Spinner />
          </div>
        </div>
      )}
    </section>
  )
}

function confirm(model: InvitationCodeModel): void {
  if (model.code !== '') closeKeyboard()
  void model.verifyCode()
}

function Welcome({ onDone }: { onDone: () => void }) {
  const { userAvatar, userName } = useNotifier(useProvided(UserModel))
  return (
    <section
      className={`${styles.card} ${styles.welcome}`}
      style={{ backgroundImage: `url(${pictureUrl('invitation_bg_decoration')})` }}
    >
      <div className={styles.avatar}>
        <UserAvatar url={userAvatar} size={78} placeHolder="mine_photo_default" />
      </div>
      <b>{userName}</b>
      <p>
        <GradientText text="欢迎你加入澄悦星港" gradient={shine} />
      </p>
      <button type="button" className={styles.confirm} onClick={onDone}>
        确认
      </button>
    </section>
  )
}

import { createRef, type RefObject } from 'react'
import { type AccountType, hasLoginApp } from '#common/login/accountLogin.ts'
import { PlatformManager, type SharePlatform } from '#common/share/PlatformManager.ts'
import { ShowDialogWithClose } from '#common/ui/dialog/card/ShowDialogWithClose.tsx'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { GradientText } from '#common/ui/text/GradientText.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { tellFileFailure } from '#common/ui/toast/tellFileFailure.ts'
import { LoginType } from '#login'
import { pngOf, useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { settings } from '#settings'
import styles from './InvitationDialog.module.css'
import { type Invitation, InvitationPoster } from './InvitationPoster.ts'
import { QrCode } from './QrCode.tsx'
import { shine } from './shine.ts'

/** The fan's invitation, which becomes a picture for their friends. */
export class InvitationDialog {
  static show(invitation: Invitation): void {
    const card = createRef<HTMLElement>()
    const poster = new InvitationPoster(invitation, () => pngOf(card.current!, { ratio: 3 }))
    const dialog = ShowDialogWithClose.show({
      childWidget: (
        <div className={styles.frame}>
          <Card invitation={invitation} card={card} />
          <SharePanel poster={poster} />
        </div>
      ),
    })
    void dialog.closed.then(() => poster.dispose())
    void poster.doSaveTask()
  }
}

function Card({ invitation, card }: { invitation: Invitation; card: RefObject<HTMLElement | null> }) {
  const { nickname, avatar, code } = invitation
  return (
    <section ref={card} className={styles.card}>
      <img className={styles.sea} src={pictureUrl('invitation_bg_decoration')} alt="" />
      <div className={styles.code}>
        <QrCode text={settings.appDownloadUrl} />
        <div
          className={styles.avatar}
          style={{ backgroundImage: `url(${pictureUrl('mine_photo_default')})` }}
        >
          {avatar && <img src={avatar} alt="" />}
        </div>
      </div>
      <h2>
        <GradientText text={`${nickname ?? ''}\r\n邀请你加入澄悦星港`} gradient={shine} />
      </h2>
      <small>邀请码</small>
      <strong>【{code}】</strong>
      <div className={styles.steps}>
        <Step title="【步骤1】" picture="invitation_step_1" text={'识别二维码\r\n下载澄悦星港'} />
        <i />
        <Step title="【步骤2】" picture="invitation_step_2" text={'进入APP\r\n输入邀请码'} />
      </div>
    </section>
  )
}

const Step = ({ title, picture, text }: { title: string; picture: string; text: string }) => (
  <div>
    <b>{title}</b>
    <Picture name={picture} width={96} height={72} />
    {text}
  </div>
)

/** Covers the steps, which only the picture shows. */
function SharePanel({ poster }: { poster: InvitationPoster }) {
  const { state } = useNotifier(poster)
  return (
    <div className={styles.share}>
      <p className={styles.tip} data-state={state} role="status">
        {tips[state]}
      </p>
      <button type="button" onClick={() => void share(poster, LoginType.weChat, 'WEIXIN')}>
        发给微信好友
      </button>
      <button type="button" onClick={() => void share(poster, LoginType.qq, 'QQ')}>
        发给QQ好友
      </button>
    </div>
  )
}

const tips: Record<InvitationPoster['state'], string | null> = {
  idle: null,
  saving: '邀请图片保存中…',
  saved: '邀请图片已保存到相册',
  refused: '保存失败，请手动开启存储权限!',
  failed: K.save_failed,
}

async function share({ path, state }: InvitationPoster, type: AccountType, to: SharePlatform): Promise<void> {
  if (path === null) return state === 'failed' ? tellFileFailure(K.save_failed) : KToast.show(tips.saving)
  if (!(await hasLoginApp(type))) return
  await PlatformManager.get()?.shareExt(to, { type: 'image', image_uri: `file://${path}` })
}

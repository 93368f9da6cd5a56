import { type RefObject, useRef } from 'react'
import { WelfareRealityExchange } from '#business/report/welfare/WelfareRealityExchange.ts'
import { saveToAlbum } from '#common/share/saveToAlbum.ts'
import { CloseButton } from '#common/ui/dialog/CloseButton.tsx'
import { lotteryNight } from '#common/ui/dialog/grounds.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { SeparatorLine } from '#common/ui/layout/SeparatorLine.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type EntryHandle, links, pngOf, rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { settings } from '#settings'
import { ScreenShotSucceedDialog } from './ScreenShotSucceedDialog.tsx'
import styles from './WelfareExchangeSucceedDialog.module.css'

interface WelfareData {
  /** For the usage rows, where it is known. */
  id?: number | null
  name: string | null
  cover: string | null
  /** The code that stands for the reward. */
  cdk: string | null
  /** The QQ number of those who hand it out. */
  qq: string | null
}

/** A reward that comes with a code, and the two steps to get it. */
export class WelfareExchangeSucceedDialog {
  /** `source` is 1 the lottery, 2 the fan's own rewards, 3 a gift code. */
  static show(data: WelfareData, { source = 1 } = {}): EntryHandle {
    const row = { source, welfare_id: data.id?.toString(), welfare_title: data.name }
    const report = (action: number) => WelfareRealityExchange.reportEx(action, row)
    report(1)
    return rootNavigator.dialog(
      (_life, dialog) => (
        <div className={styles.frame}>
          <Won data={data} report={report} />
          <CloseButton
            onTap={() => {
              report(4)
              dialog.close()
            }}
          />
        </div>
      ),
      {
        ...lotteryNight,
        barrierDismissible: false,
        onLeave: () => {
          report(5)
          return 'leave'
        },
      },
    )
  }
}

function Won({ data, report }: { data: WelfareData; report: (action: number) => void }) {
  const panel = useRef<HTMLElement>(null)
  const save = () => {
    report(2)
    void savePicture(panel)
  }
  const contact = () => {
    report(3)
    void openChat(data.qq)
  }
  return (
    <section ref={panel} className={styles.panel}>
      <h2>恭喜你抢到了</h2>
      <ImageExt url={data.cover} height={118} radius={8} loadingDefaultSize={70} className={styles.cover} />
      <h3>{data.name}</h3>
      <p className={styles.code}>福利码：{data.cdk}</p>
      <div className={styles.line}>
        <SeparatorLine height={2} color="#dcd8e8" dashWidth={3} />
      </div>
      <h4>福利领取方式</h4>
      <Step title="步骤1：" text="保存福利码图片" button="保存" onTap={save} />
      <Step title="步骤2：" text="联系官方QQ客服" button="联系客服" onTap={contact} />
    </section>
  )
}

function Step(props: { title: string; text: string; button: string; onTap: () => void }) {
  return (
    <div className={styles.step}>
      <p>
        <small>{props.title}</small>
        {props.text}
      </p>
      <button type="button" onClick={props.onTap}>
        {props.button}
      </button>
    </div>
  )
}

/** The panel as a picture, which is all that proves the reward. */
async function savePicture(panel: RefObject<HTMLElement | null>): Promise<void> {
  const content = await new LoadingWidget().during(pngOf(panel.current!).catch(() => null))
  if (content === null) return KToast.show(K.save_failed)
  const outcome = await saveToAlbum(
    { content, ending: '.png' },
    { saved: K.save_success, refused: '保存失败，请手动开启存储权限!' },
  )
  if (outcome === 'saved') ScreenShotSucceedDialog.show(content)
}

/** A number from the server becomes part of the link; anything else must not. */
async function openChat(qq: string | null): Promise<void> {
  if (!/^\d+$/.test(qq ?? '')) return
  const chat = `mqqwpa://im/chat?chat_type=wpa&uin=${qq}&version=1&src_type=web&web_src=${settings.qqWebSource}`
  if (await links.canOpen(chat)) await links.open(chat)
}

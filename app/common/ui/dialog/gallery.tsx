/*
 * Offers one chip for each sample dialog; a tap on it runs the matching opener. The openers cover
 * the ways to get an answer: ignoring it, awaiting `closed`, or doing the work in `onChoose` while
 * the sheet stands. Where the outcome would otherwise stay unseen, a toast tells it.
 */
import { Card } from '../gallery/Card.tsx'
import { Chip } from '../gallery/Chip.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { mediaUrl } from '../gallery/mediaUrl.ts'
import { Picture } from '../Picture.tsx'
import { KToast } from '../toast/KToast.ts'
import { ActionSheet } from './ActionSheet.tsx'
import { ButtonStyleDialogConfirm } from './card/ButtonStyleDialogConfirm.tsx'
import { ShowDialogWithClose } from './card/ShowDialogWithClose.tsx'
import { ShowDialogWithCustomConfirm } from './card/ShowDialogWithCustomConfirm.tsx'
import { LoadingWidget } from './LoadingWidget.tsx'
import { AskDialog } from './question/AskDialog.tsx'
import { CustomDialog } from './question/CustomDialog.ts'
import { CustomDialogPro } from './question/CustomDialogPro.tsx'
import { SuccessDialog } from './question/SuccessDialog.tsx'

/**
 * The key is the chip's text and its React key, so it must be unique; the chips stand in the order
 * written here. The result is `unknown` because some openers return a handle, some a promise and
 * one nothing.
 */
const openers: Record<string, () => unknown> = {
  解锁闹铃: () => AskDialog.show({ content: '消耗20澄悦能量解锁？', button: '立即解锁' }),
  // An object as `button` is passed on to `MainButton`, so it can choose the colour; a string
  // gives the plain button. The line break is written as a string because JSX drops those in the
  // source.
  能量不足: () =>
    AskDialog.show({
      heading: { picture: 'shop_failure_dialog_energy_ic', title: '澄悦能量不足' },
      content: (
        <>
          解锁需要消耗 <em>2000</em> 澄悦能量{'\n'}快去做任务赚取吧
        </>
      ),
      button: { colour: 'energy', children: '立即前往' },
    }),
  看广告: () =>
    AskDialog.show({
      content: '看广告即可解锁，是否解锁？',
      button: {
        children: (
          <>
            <Picture name="callshow_ad_unlock_ic" width={30} />
            立即解锁
          </>
        ),
      },
    }),
  // Without a `button` there is nothing to agree to: the dialog ends with false by the cross or
  // null by a system back.
  今天送过了: () => AskDialog.show({ content: '同一爱豆每日最多可赠送一次\n明日再来喔!' }),
  设置成功: () =>
    SuccessDialog.show({
      title: '设置成功',
      picture: 'img_duredorapng_alarm',
      hint: '保持APP在后台活跃\n闹铃才会正常显示哦~',
    }),
  // The buttons have no callbacks, so `closeAfterClick` is what makes them close the dialog.
  移除来电秀: () =>
    CustomDialogPro.show({
      content: '移除当前来电秀？',
      positiveBtn: { text: '确认' },
      negativeBtn: { text: '取消' },
      closeAfterClick: true,
    }),
  删除闹钟: () =>
    CustomDialog.show({
      content: '确定删除这个闹钟吗？',
      positiveText: '删除',
      // `CustomDialog` does not close by itself; without this call a tap would leave the question
      // standing.
      onClickPositiveBtn: (dialog) => dialog.close(true),
      negativeText: '再想想',
      onClickNegativeBtn: (dialog) => dialog.close(false),
    }),
  奖励卡片: () =>
    ShowDialogWithClose.show({
      childWidget: (
        <img
          src={mediaUrl('lanlan-portrait')}
          alt="澜澜"
          style={{
            width: 260,
            margin: '0 auto',
            borderRadius: 'var(--radius-sheet)',
            boxShadow: 'var(--float-shadow)',
          }}
        />
      ),
    }),
  确认地址: async () => {
    const isConfirmed = await ShowDialogWithCustomConfirm.show({
      text: '地址提交后不可修改，确认提交吗？',
      confirmStyle: <ButtonStyleDialogConfirm text="确认" colors={['#ac73e6', '#ac73e6']} />,
    })
    // Leaving by the cross or a system back also arrives here as false, so the promise settles
    // either way.
    KToast.show(isConfirmed ? '已确认' : '没有确认')
  },
  评论菜单: async () => {
    const choice = await ActionSheet.show({
      actions: [
        { text: '回复', value: '回复' },
        { text: '删除', value: '删除' },
      ],
    }).closed
    // "取消" closes the sheet with null, which the fallback text covers. Value and text are the same
    // in these actions, so the choice can be shown as it is.
    KToast.show(choice ?? '什么也没选')
  },
  删除评论: () =>
    ActionSheet.show({
      hint: '删除评论后,评论下的所有回复会被删除',
      actions: [{ text: '删除', value: true }],
    }),
  设为壁纸: () =>
    ActionSheet.show({
      look: 'airy',
      barrierDismissible: false,
      actions: ['设为锁屏壁纸', '设为桌面壁纸', '同时设置'].map((text) => ({ text, value: text })),
      onChoose: async (choice) => {
        // Cancelling returns at once, so the sheet closes without the wait below.
        if (choice === null) return
        // The sheet awaits this function: it stays for the 900 ms, ignores further taps, and
        // closes after the toast was asked for.
        await new Promise((over) => setTimeout(over, 900))
        KToast.show('设置成功')
      },
    }),
  正在处理: () => {
    // A new object for each tap. It has no `onCancel`, so a system back is refused until the timer
    // closes it after 2.5 seconds, well within the minute's hold.
    const loading = new LoadingWidget()
    loading.show()
    setTimeout(() => loading.close(), 2500)
  },
}

export const gallery: GallerySection[] = [
  {
    title: '对话框',
    content: (
      <Card style={{ gap: 10 }}>
        {Object.entries(openers).map(([name, open]) => (
          <Chip key={name} onClick={open}>
            {name}
          </Chip>
        ))}
      </Card>
    ),
  },
]

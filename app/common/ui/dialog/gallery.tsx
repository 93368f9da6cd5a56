import { Card } from '../gallery/Card.tsx'
import { Chip } from '../gallery/Chip.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { mediaUrl } from '../gallery/mediaUrl.ts'
import { Picture } from '../Picture.tsx'
import { KToast } from '../toast/KToast.ts'
import { ButtonStyleDialogConfirm } from './ButtonStyleDialogConfirm.tsx'
import { CustomDialog } from './CustomDialog.ts'
import { CustomDialogPro } from './CustomDialogPro.tsx'
import { LoadingWidget } from './LoadingWidget.tsx'
import { ShowDialogWithClose } from './ShowDialogWithClose.tsx'
import { ShowDialogWithCustomConfirm } from './ShowDialogWithCustomConfirm.tsx'

const openers: Record<string, () => unknown> = {
  解锁闹铃: () =>
    CustomDialogPro.show({
      content: '消耗20澄悦能量解锁？',
      positiveBtn: { text: '立即解锁', onClickBtn: (dialog) => dialog.close(true) },
      withCloseBtn: true,
      closeAfterClick: true,
    }),
  移除来电秀: () =>
    CustomDialogPro.show({
      content: '移除当前来电秀？',
      positiveBtn: { text: '确认' },
      negativeBtn: { text: '取消' },
      closeAfterClick: true,
    }),
  自定内容: () =>
    CustomDialogPro.show({
      content: (
        <div style={{ display: 'grid', justifyItems: 'center', gap: 12 }}>
          <Picture name="mine_energy_ic" width={72} />
          <b>能量不足</b>
          <span style={{ color: 'var(--ink-soft)', font: 'var(--text-body)' }}>再收集 12 点就能解锁啦</span>
        </div>
      ),
      positiveBtn: { text: '去领取' },
      withCloseBtn: true,
      closeAfterClick: true,
    }),
  删除闹钟: () =>
    CustomDialog.show({
      content: '确定删除这个闹钟吗？',
      positiveText: '删除',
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
    KToast.show(isConfirmed ? '已确认' : '没有确认')
  },
  正在处理: () => {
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

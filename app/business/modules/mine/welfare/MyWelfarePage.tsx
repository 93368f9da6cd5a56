/*
 * Lists the welfare items a person already has and lets them redeem another by code. One
 * ListState, owned by the page's life, feeds the cards; its load also yields the `qq` that goes
 * into the dialog of a tapped card. The gift button hands the list's reload to exchangeGiftCode,
 * so a newly redeemed item can appear without leaving the page. An empty list offers a way to the
 * lottery instead.
 */
import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import { ItemList } from '#business/base/ItemList.tsx'
import { ListState } from '#business/base/ListState.ts'
import type { welfareItem } from '#business/bean/welfare/welfareItem.ts'
import { lumaroo_me_welfare } from '#business/report/mine/lumaroo_me_welfare.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import type { OpenPage } from '#platform'
import { whenBack } from '#system/utils/whenBack.ts'
import { WelfareExchangeSucceedDialog } from '../../welfare/dialogs/WelfareExchangeSucceedDialog.tsx'
import { exchangeGiftCode } from './exchangeGiftCode.tsx'
import { MyWelfareModel } from './MyWelfareModel.ts'
import styles from './MyWelfarePage.module.css'

export const open: OpenPage = (_params, life, page) => {
  lumaroo_me_welfare.reportAll(1)
  /** Whom the fan asks for what they have. */
  let qq: string | null = null
  const owned = life.own(
    new ListState(MyWelfareModel, {
      onDataLoaded: ({ data }) => {
        // Read at the tap, not when the card is drawn, so a card opens with the latest value; a
        // load without data puts it back to null.
        qq = data?.qq ?? null
      },
    }),
  )
  // Not awaited: the page is returned at once and the list fills in later.
  void owned.refresh()
  whenBack(life, owned.reload)

  // Reports once the page has really closed, not at the tap.
  const onBack = () => void page.closed.then(() => lumaroo_me_welfare.reportAll(4))
  return (
    <BasePageWithTitleBarContainer title="我的福利" onBack={onBack}>
      <div className={styles.sheet}>
        <button type="button" className={styles.gift} onClick={() => exchangeGiftCode(owned.reload)}>
          <Picture name="icon_gift" width={20} />
          活动礼品兑换
        </button>
        <div className={styles.list}>
          <ItemList
            list={owned}
            item={(item) => <WelfareCard item={item} onTap={() => showAgain(item, qq)} />}
            gap={10}
            sides={12}
            empty={<Nothing />}
          />
        </div>
      </div>
    </BasePageWithTitleBarContainer>
  )
}

function WelfareCard({ item, onTap }: { item: welfareItem; onTap: () => void }) {
  return (
    <button type="button" className={styles.card} onClick={onTap}>
      <ImageExt url={item.cover} width="100%" height="100%" loadingDefaultSize={80} />
      <b>{item.name}</b>
    </button>
  )
}

function showAgain({ id, name, cover, cdk }: welfareItem, qq: string | null): void {
  // The same dialog as after an exchange, told apart by `source`: 2 here, 3 there.
  WelfareExchangeSucceedDialog.show({ id, name, cover, cdk, qq }, { source: 2 })
  lumaroo_me_welfare.reportAll(3, { title: name, welfare_id: id?.toString() })
}

const Nothing = () => (
  <BasePageEmptyWidget
    emptyText="您还没有福利哦，快去抽盲盒换福利吧"
    actionText="抽盲盒换福利"
    actionCallback={() => {
      RouteToPage.toPage('/lottery/main')
      lumaroo_me_welfare.reportAll(2)
    }}
  />
)

/*
 * Shows an order before payment: where it goes, what is bought, the fees, and the purchase
 * agreement, with the total and the commit button at the foot. `GoodsOrder` alone listens to the
 * `GoodsOrderModel`; its parts get the same model and are redrawn along with it. Taps go back to
 * the model or on to another page, and the model decides whether the order can be committed.
 */
import type { GoodsAddressItem } from '#business/bean/mall/GoodsAddressItem.ts'
import { openWebView } from '#business/modules/webpage/openWebView.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { GoodsUtil } from '#business/utils/GoodsUtil.ts'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { PageTitleWithButton } from '#common/ui/page/PageTitle.tsx'
import { useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { settings } from '#settings'
import { GoodsRouteHelper } from '../GoodsRouteHelper.ts'
import { AddressLines } from '../ui/AddressLines.tsx'
import { FeeRow } from '../ui/FeeRow.tsx'
import { GoodsFonts } from '../ui/GoodsFonts.ts'
import { GoodsToggleButton } from '../ui/GoodsToggleButton.tsx'
import { OrderGoods } from '../ui/OrderGoods.tsx'
import { regionText } from '../ui/regionText.ts'
import styles from './GoodsOrder.module.css'
import type { GoodsOrderModel } from './GoodsOrderModel.ts'

/**
 * Serves both as the link's text and as the title of the page it opens.
 */
const agreement = '澄悦星港商品购买协议'

export function GoodsOrder({ model }: { model: GoodsOrderModel }) {
  // `item` may be missing, so its fields are passed on as null one by one, and the page can be
  // drawn before they are known.
  const { goods, item, deliveryPrice, sumPrice, isCanCommit } = useNotifier(model)
  return (
    <PageTitleWithButton
      title={K.goods_order_title}
      button={
        <div className={styles.foot} style={GoodsFonts.goodsOrderSumLabel}>
          {K.goods_order_sum}
          <span style={GoodsFonts.goodsOrderSumPrice}>{GoodsUtil.formatPriceWithFlag(sumPrice)}</span>
          <MainButton
            width={160}
            height={44}
            disabled={!isCanCommit}
            onClick={() => void model.commitAndPay()}
          >
            {K.goods_order_commit_order}
          </MainButton>
        </div>
      }
    >
      <Address model={model} />
      <section className={styles.goods}>
        <OrderGoods
          image={item?.image ?? null}
          name={goods.name}
          type={item?.name ?? null}
          price={item?.price ?? null}
          quantity={item?.quantity ?? null}
        />
        <FeeRow label={K.goods_order_delivery} amount={deliveryPrice} />
        <FeeRow label={K.goods_order_sum} amount={sumPrice} />
      </section>
      <Agreement model={model} />
    </PageTitleWithButton>
  )
}

/**
 * Has no subscription of its own, so it must stay under a parent that listens and redraws it.
 */
function Address({ model }: { model: GoodsOrderModel }) {
  const { goodsAddressModel } = model
  const edit = () => {
    ReportHolder.goodsOrderReport.clickAddAddress()
    // Passes the order itself, so a saved address lands in this very model and shows here on
    // return.
    GoodsRouteHelper.toAddressPage(model)
  }
  // An address that is there but incomplete counts as none: the button then asks the fan to add
  // one. Either way a tap opens the same page.
  return (
    <button type="button" className={styles.address} onClick={edit}>
      {goodsAddressModel?.isExistAddress ? (
        <Shown {...goodsAddressModel.addressData} />
      ) : (
        <span style={GoodsFonts.goodsOrderGoAddress}>{K.goods_order_add_address}</span>
      )}
      <Picture name="common_arrorw_black_to" width={6} height={11} />
    </button>
  )
}

/**
 * Takes out the three fields that have places of their own; what remains goes to `regionText`.
 */
function Shown({ address, receiverName, phoneNum, ...region }: GoodsAddressItem) {
  // Region and street are joined by one space, as in "广东省东莞市 海边路 1 号".
  return <AddressLines place={`${regionText(region)} ${address}`} name={receiverName} phone={phoneNum} />
}

function Agreement({ model }: { model: GoodsOrderModel }) {
  // Opening the agreement does not tick it; consent changes through the toggle beside it.
  const read = () => openWebView({ url: settings.purchaseAgreementUrl, title: agreement })
  return (
    <p className={styles.agreement} style={GoodsFonts.goodsOrderAgreement0}>
      <GoodsToggleButton
        label="我已阅读并同意"
        tapSize={18}
        imageSize={14}
        isSelect={model.isAgreeAgreement}
        onToggle={model.setAgreeAgreement}
      />
      <span>
        我已阅读并同意
        <button type="button" style={GoodsFonts.goodsOrderAgreement1} onClick={read}>
          《{agreement}》
        </button>
      </span>
    </p>
  )
}

/*
 * Lets the fan choose an option and a number of the goods that the GoodsModel holds, then moves on
 * to the order page. A GoodsSelectModel lives as long as the page and follows the GoodsModel
 * through a listener. Taps go to that model, it notifies, and the page draws itself again. The
 * choice travels to the order page through the GoodsModel, not through route parameters.
 */
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { CircularImageButtonBigClick } from '#common/ui/button/CircularImageButtonBigClick.tsx'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { PageTitleWithButton } from '#common/ui/page/PageTitle.tsx'
import { type OpenPage, serviceLocator, useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { GoodsRouteHelper } from '../GoodsRouteHelper.ts'
import { type GoodsChildItemModel, GoodsSelectState } from '../goods/GoodsChildItemModel.ts'
import { GoodsModel } from '../goods/GoodsModel.ts'
import { PurchaseRoad } from '../PurchaseRoad.ts'
import { GoodsFonts } from '../ui/GoodsFonts.ts'
import { GoodsSummary } from '../ui/GoodsSummary.tsx'
import { GoodsSelectModel } from './GoodsSelectModel.ts'
import styles from './GoodsSelectPage.module.css'

export const open: OpenPage = (_params, life, page) => {
  const goodsModel = serviceLocator.get(GoodsModel)
  // The page takes no id and loads nothing, so the goods must be in the GoodsModel before it
  // opens.
  if (!goodsModel.goodsDetail) throw new Error('No goods to choose from')
  const model = life.own(new GoodsSelectModel(goodsModel, goodsModel.goodsDetail))
  PurchaseRoad.join(page)

  // Keeps the choice in step with refreshed goods; what addListener returns is run when the page
  // ends.
  life.onEnd(goodsModel.addListener(model.reset))
  // Pages above this one may have put other goods in the GoodsModel, which would block buying
  // here. model.goods is read at that moment, so the latest copy goes back, not the one the page
  // opened with.
  life.onUncover(() => goodsModel.returnTo(model.goods))

  const { id, name, priceStr } = model.goods
  const report = ReportHolder.goodsSelectReport
  // Set before showPage, so that the product is known when the page is reported.
  report.setProductId({ productId: String(id), productTitle: name, productPrice: priceStr })
  report.showPage()
  life.onEnd(() => report.closePage())
  return <GoodsSelectPage model={model} />
}

function GoodsSelectPage({ model }: { model: GoodsSelectModel }) {
  // This is the page's one subscription to the model; the parts below draw again because this
  // component does.
  const { goods, items, imageUrl, priceText, isCanToOrderPage } = useNotifier(model)
  const buy = () => {
    // Commit comes first, as the order page finds the chosen option and number in the GoodsModel.
    model.commit()
    GoodsRouteHelper.toOrderPage()
  }
  return (
    <PageTitleWithButton
      title={K.goods_select_title}
      button={
        <MainButton width={295} height={44} disabled={!isCanToOrderPage} onClick={buy}>
          {K.goods_select_buy_now}
        </MainButton>
      }
    >
      <section>
        <GoodsSummary image={imageUrl} name={goods.name} nameStyle={GoodsFonts.goodsSelectName}>
          <p style={GoodsFonts.goodsSelectTips}>{K.goods_select_tips}</p>
          <p className={styles.price} style={GoodsFonts.goodsSelectPrice}>
            {priceText}
          </p>
        </GoodsSummary>
      </section>
      <section className={styles.options}>
        <h3 style={GoodsFonts.goodsSelectTitle}>{K.goods_select_title}</h3>
        <div className={styles.grid}>
          {items.map((item) => (
            <Option key={item.id} {...item} state={item.selectState} onSelect={model.selectItem} />
          ))}
        </div>
      </section>
      <section className={styles.number}>
        <h3 style={GoodsFonts.goodsSelectTitle}>{K.goods_select_buy_num}</h3>
        <GoodsIncrease model={model} />
      </section>
    </PageTitleWithButton>
  )
}

/**
 * The state is passed apart from the item, since selectState is worked out from the copy that the
 * model has marked.
 */
interface OptionProps extends Pick<GoodsChildItemModel, 'id' | 'name'> {
  state: GoodsSelectState
  onSelect: (id: number) => void
}

/**
 * A tap counts in the state canSelect alone. Letting the chosen option through would call
 * selectItem again, which sets the number back to 1 and reports another choice.
 */
function Option({ id, name, state, onSelect }: OptionProps) {
  const isSoldOut = state === GoodsSelectState.disableSelect
  const { goodsSelectGoodsItemName, goodsSelectGoodsItemNameSellOut } = GoodsFonts
  return (
    <button
      type="button"
      className={styles.option}
      style={isSoldOut ? goodsSelectGoodsItemNameSellOut : goodsSelectGoodsItemName}
      aria-pressed={state === GoodsSelectState.select}
      disabled={isSoldOut}
      onClick={() => state === GoodsSelectState.canSelect && onSelect(id)}
    >
      {name}
    </button>
  )
}

/**
 * Reads buyNum straight from the model without listening itself, so it relies on GoodsSelectPage
 * drawing it again after each change. Neither button is disabled at a limit; addBuyNum does the
 * clamping.
 */
function GoodsIncrease({ model }: { model: GoodsSelectModel }) {
  const button = { size: 44, imageSize: 24 }
  return (
    <div className={styles.increase}>
      <CircularImageButtonBigClick
        {...button}
        image="goods_select_minus_btn"
        label="减少"
        onTap={() => model.addBuyNum(-1)}
      />
      <output className={styles.figure} style={GoodsFonts.goodsSelectItemNum}>
        {model.buyNum}
      </output>
      <CircularImageButtonBigClick
        {...button}
        image="goods_select_add_btn"
        label="增加"
        onTap={() => model.addBuyNum(1)}
      />
    </div>
  )
}

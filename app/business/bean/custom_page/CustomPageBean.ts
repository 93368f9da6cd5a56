import { HomeBannerV1 } from '#business/bean/home_page/HomeBannerV1.ts'
import { listOf, record } from '#platform'
import { CustomPageGoodsItemBean } from './CustomPageGoodsItemBean.ts'

/** One page of the custom tab. */
export class CustomPageBean extends record({
  products: listOf(CustomPageGoodsItemBean),
  starBanner: listOf(HomeBannerV1),
}) {}

import { CallShowMainReport } from '#business/report/callershow/CallShowMainReport.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'

/** Tells a page's usage rows that a banner of the home tab leads to it. */
export function onJumpToModule(link: string): void {
  if (link.startsWith('/goods_page/detail')) ReportHolder.goodsDetailReport.setSource(2)
  else if (link === '/call_show/main') CallShowMainReport.sourceType = 3
}

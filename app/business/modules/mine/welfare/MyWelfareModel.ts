/*
 * Loads the fan's welfare page by page, and takes an answer without a list for an empty page.
 */
import { WelfareRequest } from '#business/api/welfare/WelfareRequest.ts'
import { pagedList } from '#business/base/pagedList.ts'

export class MyWelfareModel extends pagedList(
  (page) => WelfareRequest.myWelfareList({ page }),
  ({ list }) => list ?? [],
) {}

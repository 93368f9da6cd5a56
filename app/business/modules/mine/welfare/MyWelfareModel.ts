import { WelfareRequest } from '#business/api/WelfareRequest.ts'
import { pagedList } from '#business/base/pagedList.ts'

export class MyWelfareModel extends pagedList(
  (page) => WelfareRequest.myWelfareList({ page }),
  ({ list }) => list ?? [],
) {}

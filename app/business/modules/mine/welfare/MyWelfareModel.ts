import { WelfareRequest } from '#business/api/WelfareRequest.ts'
import { pagedList } from '#business/model/pagedList.ts'

export class MyWelfareModel extends pagedList(
  (page) => WelfareRequest.myWelfareList({ page }),
  ({ list }) => list ?? [],
) {}

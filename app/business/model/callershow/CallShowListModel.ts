import { CallShowApi } from '#business/api/callershow/CallShowApi.ts'
import { pagedList } from '#business/base/pagedList.ts'

export class CallShowListModel extends pagedList(CallShowApi.list, (videos) => videos) {}

import { CallShowApi } from '#business/api/CallShowApi.ts'
import { pagedList } from '../../base/pagedList.ts'

export class CallShowListModel extends pagedList(CallShowApi.list, (videos) => videos) {}

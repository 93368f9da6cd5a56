import { CallShowApi } from '#business/api/callershow/CallShowApi.ts'
import { BaseModel } from '#business/base/BaseModel.ts'
import type { CallShowSettingEntity } from '#business/bean/callershow/CallShowSettingEntity.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { CallShowMgrProxy } from './CallShowMgrProxy.ts'

/** The fan's caller shows: the unlocked ones, and those that are set on this phone. */
export class DataModel {
  ownedCallShows: VideoItemBean[] = []
  localCallShowSettings: readonly CallShowSettingEntity[] = []
  /** Why the server's part of the load brought nothing. */
  failure: HttpResult<unknown> | null = null
  /** Whether the phone could say what is set on it. */
  phoneSuccess = true

  get isEmpty(): boolean {
    return this.ownedCallShows.length === 0 && this.localCallShowSettings.length === 0
  }

  putOwnedCallShows(more: readonly VideoItemBean[] | null): void {
    this.ownedCallShows.push(...(more ?? []))
  }

  putLocalCallShowSettings(settings: readonly CallShowSettingEntity[]): void {
    this.localCallShowSettings = settings
  }

  clearAll(): void {
    this.ownedCallShows = []
    this.localCallShowSettings = []
  }
}

export class CallShowModel extends BaseModel<DataModel> {
  override readonly untilEmpty = true
  /** A server that fails doesn't take away what it has sent before. */
  #firstPage: readonly VideoItemBean[] = []
  /** Whose that is. */
  #fan: number | null = null

  itemsOf = ({ ownedCallShows }: DataModel) => ownedCallShows

  protected async onLoadData(page: number): Promise<DataModel> {
    const data = new DataModel()
    const [settings, owned] = await Promise.all([
      page <= 1 ? this.#readPhone(data) : null,
      LoginHelper.isAccountLogin ? CallShowApi.unlockList(page) : null,
    ])
    if (this.#fan !== LoginHelper.uid) this.#firstPage = []
    this.#fan = LoginHelper.uid
    if (settings) data.putLocalCallShowSettings(settings)
    data.failure = owned?.success === false ? owned : null
    if (page <= 1 && !data.failure) this.#firstPage = owned?.data ?? []
    data.putOwnedCallShows(page <= 1 ? this.#firstPage : (owned?.data ?? null))
    return data
  }

  protected isDataLoadFailed({ failure, phoneSuccess, isEmpty }: DataModel) {
    return isEmpty && !(failure === null && phoneSuccess)
  }

  protected override failureOf({ failure }: DataModel) {
    return failure ?? new HttpResult()
  }

  protected isDataEmpty(data: DataModel) {
    return data.isEmpty
  }

  protected isDataNotFullPage({ ownedCallShows }: DataModel, size: number) {
    return ownedCallShows.length < size
  }

  /** What the server sent is worth showing all the same. */
  async #readPhone(data: DataModel): Promise<CallShowSettingEntity[] | null> {
    try {
      return await CallShowMgrProxy.queryAllCallerShow()
    } catch (error) {
      LogUtil.error({ tag: 'CallShow', msg: `queryAllCallerShow(), ${error}` })
      data.phoneSuccess = false
      return null
    }
  }
}

import { TopicApi } from '#business/api/community/TopicApi.ts'
import { TopicMessageRecordBean } from '#business/bean/community/TopicMessageRecordBean.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login } from '#login'
import { ChangeNotifier } from '#platform'
import { DurationUtil } from '#system/utils/DurationUtil.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { JsonUtil } from '#system/utils/JsonUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { ReceivedCount } from './ReceivedCount.ts'

const tag = 'TopicMessageModel'

/** How many likes and comments the fan received since last looking. Only this phone knows what was seen. */
export class TopicMessageModel extends ChangeNotifier {
  readonly #favours = new ReceivedCount(TopicApi.getMessageFavour)
  readonly #comments = new ReceivedCount(TopicApi.getMessageComment)
  #record: Promise<TopicMessageRecordBean> | null = null
  #counting: Promise<boolean> | null = null

  get unreadFavourCount(): number {
    return this.#favours.unread
  }

  get unReadCommentCount(): number {
    return this.#comments.unread
  }

  get isUnread(): boolean {
    return this.unreadFavourCount + this.unReadCommentCount > 0
  }

  start(): void {
    Login.fanChange.addListener(this.#forget)
  }

  override dispose(): void {
    Login.fanChange.removeListener(this.#forget)
    super.dispose()
  }

  /**
   * Counts both, or waits for the count that is under way, for 5 seconds at most; false when the server did not tell.
   */
  refreshUnread(): Promise<boolean> {
    this.#counting ??= this.#count().finally(() => {
      this.#counting = null
    })
    return FutureUtil.within(DurationUtil.second(5), this.#counting, true)
  }

  /** The fan looks at the received likes, of which the newest came at `newest`. */
  readFavour(newest = this.#favours.newest): Promise<void> {
    return this.#read(this.#favours, 'lastFavourTime', newest)
  }

  /** The fan looks at the received comments, of which the newest came at `newest`. */
  readComment(newest = this.#comments.newest): Promise<void> {
    return this.#read(this.#comments, 'lastCommentTime', newest)
  }

  async #read(
    received: ReceivedCount,
    key: 'lastFavourTime' | 'lastCommentTime',
    newest: number | null,
  ): Promise<void> {
    const record = await this.#seen()
    received.clear()
    record[key] = newest ?? record[key]
    this.notifyListeners()
    await Prefs.setString(tag, JSON.stringify(record))
  }

  async #count(): Promise<boolean> {
    await Login.loaded
    // Nobody writes to a guest, whom the server would refuse.
    if (!LoginHelper.isAccountLogin) return true
    const { version } = Login.fanChange
    const seen = await this.#seen()
    const success =
      (await this.#favours.count(seen.lastFavourTime ?? 0)) &&
      (await this.#comments.count(seen.lastCommentTime ?? 0))
    // Who came meanwhile could begin no count of their own.
    if (version !== Login.fanChange.version) return this.#count()
    if (success) this.notifyListeners()
    return success
  }

  #seen(): Promise<TopicMessageRecordBean> {
    this.#record ??= readRecord()
    return this.#record
  }

  readonly #forget = () => {
    for (const received of [this.#favours, this.#comments]) {
      received.clear()
      received.newest = null
    }
    this.notifyListeners()
  }
}

async function readRecord(): Promise<TopicMessageRecordBean> {
  const jsonStr = await Prefs.get(tag, 'string', '').catch(() => '')
  if (jsonStr === '') return new TopicMessageRecordBean()
  const { data, errMsg } = JsonUtil.fromJson({
    jsonStr,
    fromJson: (json) => TopicMessageRecordBean.fromJson(json),
  })
  if (data === null) LogUtil.error({ tag, msg: `_loadRecord(), ${errMsg}` })
  return data ?? new TopicMessageRecordBean()
}

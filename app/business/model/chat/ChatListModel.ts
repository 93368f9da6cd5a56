import { ChatRequest } from '#business/api/chat/ChatRequest.ts'
import type { ChatList } from '#business/bean/chat/ChatList.ts'
import type { ChatStar } from '#business/bean/chat/ChatStar.ts'
import type { ChatTopic } from '#business/bean/chat/ChatTopic.ts'
import { ChatMessageType } from '#business/bean/chat/ChatTopicMsg.ts'
import type { ChatTopicPackage } from '#business/bean/chat/ChatTopicPackage.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login } from '#login'
import { ChangeNotifier, serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'
import { UserModel } from '../UserModel.ts'
import type { ChatContactItem } from './ChatContactItem.ts'
import { ChatPlayback } from './ChatPlayback.ts'
import { ChatRecord } from './ChatRecord.ts'
import { ChatStarExt } from './ChatStarExt.ts'
import { readOn } from './readOn.ts'

const tag = 'ChatListModel'
const stampKey = 'chat_notify_stamp'
/** So many scripts are fetched at a time: a fan may have hundreds, and a browser asks a server for no more. */
const abreast = 6

/** Which stars write to the fan, their scripts, and how far the fan is. */
export class ChatListModel extends ChangeNotifier {
  /** Another object after every load. */
  chatList: ChatList | null = null
  /** The newest load brought nothing. */
  hasFailed = false
  /** The stars that have something to say. */
  contacts: readonly ChatContactItem[] = []
  /** Whose newest conversation should be announced; another object for every announcement. */
  notifyContact: ChatContactItem | null = null
  /** Answers true after 5 seconds; what arrives later still shows. */
  readonly load = AsyncLimitCall.wrap(() => this.#loadOnce(), true)
  #loading: Promise<string | null> | null = null
  #loadCount = 0
  #record = new ChatRecord(null)
  readonly #packages = new Map<string | null, ChatTopicPackage>()
  readonly #fetching = new Map<string | null, Promise<ChatTopicPackage | null>>()
  readonly #playbacks = new Map<string, ChatPlayback>()

  start(): void {
    Login.fanChange.addListener(this.#forgetOthers)
  }

  override dispose(): void {
    Login.fanChange.removeListener(this.#forgetOthers)
    super.dispose()
  }

  get nowTimeStamp(): number {
    return Math.floor(ServerClock.now() / 1000)
  }

  get msgCount(): number {
    return this.contacts.reduce((sum, { chatStar }) => sum + this.unreadCount(chatStar), 0)
  }

  /** How many of the star's conversations the fan has yet to open. */
  unreadCount({ bags }: ChatStar): number {
    return bags?.filter((topic) => this.#isUnread(topic)).length ?? 0
  }

  getContactListTimeDescending(): ChatContactItem[] {
    return this.contacts.toSorted((a, b) => (b.lastTopic.startAt ?? 0) - (a.lastTopic.startAt ?? 0))
  }

  findStar(npcId: string): ChatStar | null {
    return this.chatList?.npcs?.find((star) => star.npcId === npcId) ?? null
  }

  /** When the load under way is over: why it failed, else null. */
  async waitLoadCompleted(): Promise<string | null> {
    return this.#loading
  }

  /** Fetches what the contacts don't need yet, so that their conversations open at once. */
  async loadingAll(): Promise<string | null> {
    if (!this.chatList?.npcs) return '数据加载错误'
    await this.getTopicPackages(this.chatList.topics)
    return null
  }

  /** Those that can be had, each with its topic. */
  async getTopicPackages(topics: readonly ChatTopic[]): Promise<[ChatTopic, ChatTopicPackage][]> {
    const waiting = topics.values()
    const fetchOn = async () => {
      for (const topic of waiting) await this.getTopicPackage(topic)
    }
    await Promise.all(Array.from({ length: abreast }, fetchOn))
    return topics.flatMap((topic) => {
      const script = this.#packages.get(topic.topicId)
      return script ? [[topic, script]] : []
    })
  }

  /** Fetched once a run; null when it can't be had. */
  async getTopicPackage(topic: ChatTopic): Promise<ChatTopicPackage | null> {
    const { topicId } = topic
    const known = this.#packages.get(topicId)
    if (known) return known
    // Two pages may want it at the same time.
    const fetching = this.#fetching.get(topicId) ?? this.#fetch(topic)
    this.#fetching.set(topicId, fetching)
    return fetching
  }

  async #fetch({ npcId, topicId, url }: ChatTopic): Promise<ChatTopicPackage | null> {
    const script = await ChatRequest.getTopicPackage(url)
    this.#fetching.delete(topicId)
    if (script) this.#packages.set(topicId, script)
    else LogUtil.error({ tag, msg: `getTopicPackage(), 加载对话包错误, 明星id:${npcId}, 对话包id${topicId}` })
    return script
  }

  /** The lines that show when the conversation is opened, or that show already while it plays. */
  getFinalRecord(topic: ChatTopic): readonly number[] {
    const record = this.#record.of(topic)
    const script = this.#packages.get(topic.topicId)
    const isPlaying = this.#playbacks.get(topic.npcId ?? '')?.step?.topic.topicId === topic.topicId
    return (record && script && !isPlaying ? readOn(record, script) : record) ?? []
  }

  /** The line that a contact and an announcement show. */
  lastMsg({ chatStar, lastTopic }: ChatContactItem): string {
    const script = this.#packages.get(lastTopic.topicId)
    const line = script?.curMessage(this.getFinalRecord(lastTopic).at(-1) ?? null)
    if (line?.messageType === ChatMessageType.Picture) return K.chat_contact_image_tips
    if (line?.messageType !== ChatMessageType.Text) return ''
    if (line.isProtagonist) return ChatStarExt.formatUseMsg(chatStar, line.message)
    return ChatStarExt.formatStarMsg(chatStar, line.message, serviceLocator.get(UserModel).userName)
  }

  /** The fan sees the star's conversations: what shows of them is read. */
  setReadMsg(npcId: string): void {
    const before = this.msgCount
    for (const topic of this.findStar(npcId)?.bags ?? []) {
      const script = this.#packages.get(topic.topicId)
      if (!script) continue
      const lines = this.getFinalRecord(topic)
      const isAnswered = this.#record.of(topic)?.some((id) => script.curMessage(id)?.isProtagonist) ?? false
      const isEnd = script.curMessage(lines.at(-1) ?? null)?.isEnd ?? false
      this.#record.reach(topic, lines, isAnswered && isEnd)
    }
    if (this.msgCount !== before) this.notifyListeners()
  }

  /** One for each star, so that a page that opens later joins what is being played. */
  playbackOf(npcId: string): ChatPlayback {
    const record = this.#record
    const playback =
      this.#playbacks.get(npcId) ??
      new ChatPlayback({
        of: (topic) => record.of(topic) ?? [],
        reach: (topic, ids, isEnd) => record.reach(topic, ids, isEnd),
      })
    this.#playbacks.set(npcId, playback)
    return playback
  }

  /** The announcement is seen: only conversations that begin later are announced again. */
  notifyCompleted(): void {
    LogUtil.log({ tag, msg: `notifyCompleted(), ${this.chatList?.timeStamp}` })
    void Prefs.setInt(stampKey, this.chatList?.timeStamp ?? 0)
  }

  async #loadOnce(): Promise<boolean> {
    const loading = this.#load().catch((error: unknown) => {
      LogUtil.error({ tag, msg: `_load(), error:${error}` })
      return K.server_error_tip
    })
    this.#loading = loading
    const error = await loading
    if (this.#loading === loading) this.#loading = null
    this.hasFailed = error !== null
    if (this.hasFailed) this.notifyListeners()
    return !this.hasFailed
  }

  /** Answers why it failed, else null. */
  async #load(): Promise<string | null> {
    LogUtil.info({ tag, msg: '_load(), start' })
    const count = ++this.#loadCount
    await Login.loaded
    this.#forgetOthers()
    const record = this.#record
    await record.restored
    const { data, failed, errMsg } = await ChatRequest.chatList()
    if (failed || !data?.npcs) {
      LogUtil.error({ tag, msg: `_load(), error:${errMsg}` })
      return errMsg || K.server_error_tip
    }
    if (count !== this.#loadCount) return null
    if (record.fan !== LoginHelper.uid) return this.#load()

    ServerClock.set(data.timeStamp)
    for (const star of data.npcs) star.sortTopicAscending()
    this.chatList = data
    this.contacts = data.npcs.flatMap((chatStar) => {
      const { lastTopic } = chatStar
      return lastTopic ? [{ chatStar, lastTopic }] : []
    })
    record.catchUp(data.topics)
    this.notifyListeners()

    await this.getTopicPackages(this.contacts.map(({ lastTopic }) => lastTopic))
    const stamp = await Prefs.get(stampKey, 'int', 0)
    if (count !== this.#loadCount) return null
    // Another fan has come meanwhile.
    if (this.chatList !== data) return this.#load()
    this.notifyContact = this.#newestSince(stamp) ?? this.notifyContact
    this.notifyListeners()
    return null
  }

  /** The unread conversation that began last, if it began after the last announcement. */
  #newestSince(stamp: number): ChatContactItem | null {
    const startOf = ({ lastTopic }: ChatContactItem) => lastTopic.startAt ?? 0
    return this.contacts
      .filter(({ lastTopic }) => this.#packages.has(lastTopic.topicId) && this.#isUnread(lastTopic))
      .reduce<ChatContactItem | null>(
        (newest, contact) => (startOf(contact) > (newest ? startOf(newest) : stamp) ? contact : newest),
        null,
      )
  }

  #isUnread(topic: ChatTopic): boolean {
    return this.#record.of(topic)?.length === 0
  }

  /** What another fan has reached must not become this one's. */
  readonly #forgetOthers = () => {
    if (LoginHelper.uid === this.#record.fan) return
    this.#record.dispose()
    for (const playback of this.#playbacks.values()) playback.dispose()
    this.#playbacks.clear()
    this.#record = new ChatRecord(LoginHelper.uid)
    this.chatList = null
    this.contacts = []
    this.notifyContact = null
    this.notifyListeners()
  }
}

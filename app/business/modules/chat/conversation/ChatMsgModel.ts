import type { ChatList } from '#business/bean/chat/ChatList.ts'
import type { ChatStar } from '#business/bean/chat/ChatStar.ts'
import type { ChatTopic } from '#business/bean/chat/ChatTopic.ts'
import { ChatMessageType, type ChatTopicMsg } from '#business/bean/chat/ChatTopicMsg.ts'
import type { ChatTopicPackage } from '#business/bean/chat/ChatTopicPackage.ts'
import { ChatModelHolder } from '#business/model/chat/ChatModelHolder.ts'
import type { ChatPlayback, PlaybackStep } from '#business/model/chat/ChatPlayback.ts'
import { ChatStarExt } from '#business/model/chat/ChatStarExt.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { loadUnderDialog } from '#common/ui/dialog/loadUnderDialog.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier, type EntryHandle } from '#platform'

/** One conversation as it shows. */
export interface Talk {
  readonly topic: ChatTopic
  readonly script: ChatTopicPackage
  readonly lines: readonly ChatTopicMsg[]
  readonly isExpired: boolean
  /** The fan may go on from its last line. */
  readonly canReply: boolean
}

export interface AnswerItem {
  msgId: number
  text: string
}

/** All that the fan has seen of one star's conversations, and what is being played of them. */
export class ChatMsgModel extends ChangeNotifier {
  readonly #npcId: string
  readonly #page: EntryHandle
  star: ChatStar | null = null
  /** Null until they have been read. */
  talks: readonly Talk[] | null = null
  #playback: ChatPlayback | null = null
  #list: ChatList | null = null
  #builds = 0
  #isAsking = false

  constructor(npcId: string, page: EntryHandle) {
    super()
    this.#npcId = npcId
    this.#page = page
  }

  start(): void {
    ChatModelHolder.model.addListener(this.#onList)
    void this.update()
  }

  override dispose(): void {
    this.#playback?.removeListener(this.#onPlayed)
    ChatModelHolder.model.removeListener(this.#onList)
    super.dispose()
  }

  get title(): string {
    return this.#playback?.notice ?? this.star?.finalStarName ?? ''
  }

  get step(): PlaybackStep | null {
    return this.#playback?.step ?? null
  }

  get busy(): boolean {
    return this.#playback?.busy ?? false
  }

  get answerItems(): AnswerItem[] {
    return (this.#playback?.answers ?? []).map((msgId) => ({
      msgId,
      text: ChatStarExt.formatUseMsg(this.star!, this.step!.script.curMessage(msgId)!.message),
    }))
  }

  reply({ topic, script }: Talk): void {
    void this.#playback?.reply(topic, script)
  }

  setAnswerCompleted(msgId: number): void {
    const topicId = this.step?.topic.topicId ?? null
    void this.#playback?.answer(msgId)
    ReportHolder.chatMsgPage().clickSend(this.#npcId, topicId)
  }

  /** Whether there was a choice to close. */
  cancelAnswer(): boolean {
    const isAsking = this.step?.stage === 'asking'
    void this.#playback?.cancelAnswer()
    return isAsking
  }

  /** Reads all conversations anew. */
  async update(): Promise<void> {
    const build = ++this.#builds
    const reading = this.#read()
    const talks = await (this.talks?.length ? reading : loadUnderDialog(reading))
    // A step under way goes on with the lines it began with; the new ones come when it is over.
    if (build !== this.#builds || this.isDisposed || (this.talks && this.step)) return
    if (talks) {
      this.#list = ChatModelHolder.model.chatList
      this.#join(ChatModelHolder.model.playbackOf(this.#npcId))
      ChatModelHolder.model.setReadMsg(this.#npcId)
      this.talks = talks.map(([topic, script]) => this.#talkOf(topic, script))
      this.notifyListeners()
    } else {
      KToast.show('数据加载错误')
      this.#page.close()
    }
  }

  /** The star's conversations that can be had; null when the star can't. */
  async #read(): Promise<[ChatTopic, ChatTopicPackage][] | null> {
    const chats = ChatModelHolder.model
    if (!chats.findStar(this.#npcId)) {
      void chats.load()
      await chats.waitLoadCompleted()
    }
    const star = chats.findStar(this.#npcId)
    if (!star) return null
    this.star = star
    this.notifyListeners()
    return chats.getTopicPackages(star.bags ?? [])
  }

  /** What was being played goes on here; another fan's is over. */
  #join(playback: ChatPlayback): void {
    if (playback === this.#playback) return
    this.#playback?.removeListener(this.#onPlayed)
    playback.forgetQuestion()
    playback.addListener(this.#onPlayed)
    this.#playback = playback
  }

  #talkOf(topic: ChatTopic, script: ChatTopicPackage): Talk {
    const chats = ChatModelHolder.model
    const step = this.step?.topic.topicId === topic.topicId ? this.step : null
    const record = chats.getFinalRecord(topic)
    // A line that the star still types is recorded already.
    const ids = step ? record.slice(0, record.indexOf(step.at) + 1) : record
    const end = ids.findIndex((id) => !canShow(script.curMessage(id)))
    const lines = (end < 0 ? ids : ids.slice(0, end)).map((id) => script.curMessage(id)!)
    const isExpired = topic.isExpire(chats.nowTimeStamp)
    const rests = !step || step.stage === 'resting' || step.stage === 'closing'
    const canReply = rests && !isExpired && end < 0 && script.nextOf(ids).length > 0
    return { topic, script, lines, isExpired, canReply }
  }

  readonly #onPlayed = () => {
    const playing = this.step?.topic.topicId
    if (playing) {
      this.talks =
        this.talks?.map((talk) =>
          talk.topic.topicId === playing ? this.#talkOf(talk.topic, talk.script) : talk,
        ) ?? null
    }
    const isAsking = this.step?.stage === 'asking'
    if (isAsking && !this.#isAsking) ReportHolder.chatMsgPage().clickReply(this.#npcId, playing ?? null)
    this.#isAsking = isAsking
    this.notifyListeners()
    this.#onList()
  }

  /** Follows new lists; other news of the chat don't change what was said. */
  readonly #onList = () => {
    if (!this.talks || this.step || ChatModelHolder.model.chatList === this.#list) return
    void this.update()
  }
}

function canShow(line: ChatTopicMsg | null): boolean {
  const type = line?.messageType
  return type === ChatMessageType.Text || type === ChatMessageType.Picture
}

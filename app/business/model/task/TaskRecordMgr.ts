import { jsonObject } from '#platform'
import { DateUtil } from '#system/utils/DateUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'

/** Under the kind of task and the day, which is the second of its local midnight. */
type Records = Record<string, { data: Record<string, number> }>
type OnCount = (taskType: number) => void

const tag = 'TaskRecordMgr'
const storeKey = 'TaskRecordSave'
/** Tasks of this repeat type are done once, not every day. */
const once = 1

/** What the fan has done of each kind of task. Days begin and end by the server's clock. */
export class TaskRecordMgr {
  /** Null until what is stored has been read. */
  #records: Records | null = null
  readonly #early: [taskType: number, n: number][] = []
  #onCount: OnCount | null = null

  async start(): Promise<void> {
    this.#records = await load()
    for (const [taskType, n] of this.#early.splice(0)) this.addTaskCount(taskType, n)
  }

  /** Hears which kind of task was counted. */
  setObserver(onCount: OnCount | null): void {
    this.#onCount = onCount
  }

  addTaskCount(taskType: number, n: number): void {
    LogUtil.log({ tag, msg: `addTaskCount(), ${taskType}: ${n}` })
    if (this.#records === null) {
      this.#early.push([taskType, n])
      return
    }
    this.#records[taskType] ??= { data: {} }
    const { data } = this.#records[taskType]
    const day = today()
    data[day] = (data[day] ?? 0) + n
    if (this.#onCount) SafeNotify.notify1(this.#onCount, taskType)
    void Prefs.setString(storeKey, JSON.stringify({ records: this.#records }))
  }

  /** Of today, or of all days for what is done once. */
  getTaskCount(taskType: number, repeatType: number | null): number {
    const data = this.#records?.[taskType]?.data ?? {}
    if (repeatType !== once) return data[today()] ?? 0
    return Object.values(data).reduce((sum, count) => sum + count, 0)
  }
}

const today = () => DateUtil.toSameDayTimeStamp(ServerClock.now() / 1000)

/** What can't be read counts as nothing. */
async function load(): Promise<Records> {
  try {
    const stored = await Prefs.get(storeKey, 'string', '')
    if (stored === '') return {}
    const records = objectUnder('records', JSON.parse(stored))
    return Object.fromEntries(
      Object.entries(records).map(([taskType, item]) => {
        const days = Object.entries(objectUnder('data', item))
        const sound = days.filter(([day, n]) => /^\d+$/.test(day) && Number.isInteger(n))
        return [taskType, { data: Object.fromEntries(sound) as Record<string, number> }]
      }),
    )
  } catch (error) {
    LogUtil.error({ tag: storeKey, msg: `load(), ${error}` })
    return {}
  }
}

const objectUnder = (name: string, json: unknown) =>
  jsonObject.fromJson(jsonObject.fromJson(json)[name] ?? {})

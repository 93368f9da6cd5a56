import { LocalAlarmClock } from '#business/bean/alarm_clock/LocalAlarmClock.ts'
import { HostError, hostPort, isJsonObject, listOf, raw } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** The alarms that are set on this phone. The phone keeps and rings them; the app has no copy. */
export class LocalAlarmClockRepository {
  /** Null when the phone can't say. */
  static async getAllSavedAlarm(): Promise<LocalAlarmClock[] | null> {
    try {
      const answer = await invoke('getAllSavedAlarm')
      const alarms = answer === null ? [] : listOf(raw).fromJson(answer)
      return alarms.filter(isJsonObject).map((alarm) => LocalAlarmClock.fromJson(alarm))
    } catch (error) {
      return failed('getAllSavedAlarm', error, null)
    }
  }

  /** 0 when the phone has it, else -1; so are the answers of the other two. */
  static async createAlarm(alarm: LocalAlarmClock): Promise<number> {
    try {
      return codeOf(await invoke('createOrUpdateAlarm', alarm.toJson()))
    } catch (error) {
      return failed('createAlarm', error, -1)
    }
  }

  /** Never rejects. */
  static modifyAlarmClock(alarm: LocalAlarmClock): Promise<number> {
    return change('updateAlarmClock', alarm.toJson())
  }

  /** Never rejects. */
  static deleteAlarmClock({ id }: LocalAlarmClock): Promise<number> {
    return change('deleteAlarmClock', { id })
  }
}

const invoke = (method: string, args: unknown = null) =>
  hostPort().invoke('com.vendra.quillfern/alarm_clock_manager', method, args)

const codeOf = (answer: unknown) => (answer === 0 ? 0 : -1)

const log = (method: string, error: unknown) =>
  LogUtil.log({ tag: 'LocalAlarmClockRepository', msg: `${method}(), ${error}` })

/** The phone's refusal is an answer; that it doesn't know alarms at all is not. */
function failed<T>(method: string, error: unknown, answer: T): T {
  if (!(error instanceof HostError) || error.notImplemented) throw error
  log(method, error)
  return answer
}

async function change(method: string, args: unknown): Promise<number> {
  try {
    return codeOf(await invoke(method, args))
  } catch (error) {
    log(method, error)
    return -1
  }
}

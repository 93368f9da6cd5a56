import { isJsonObject, type JsonObject, localFiles } from '#platform'
import type { Channel, SandboxHost } from '../SandboxHost.ts'

type Alarm = JsonObject & { id: string }

const alarmsOf = (host: SandboxHost) => (host.recall('alarms') ?? []) as Alarm[]

/** The phone's alarms. Whatever goes wrong answers another number than 0. */
export const alarm: readonly Channel[] = [
  {
    name: 'com.vendra.quillfern/alarm_clock_manager',
    methods: {
      getAllSavedAlarm: (_args, host) => alarmsOf(host),
      createOrUpdateAlarm: async (args, host) => {
        if (!isJsonObject(args)) return 1
        // An alarm that can't ring shows at once that a download went wrong.
        const voice = await localFiles.stat(String(args.localAlarmPath)).catch(() => null)
        if (!voice || voice.isDirectory) return 3
        const number = Number(host.recall('alarms given')) + 1
        host.remember('alarms given', number)
        host.remember('alarms', [...alarmsOf(host), { ...args, id: String(number) }])
        return 0
      },
      updateAlarmClock: (args, host) => {
        const changed = args as Alarm
        const alarms = alarmsOf(host)
        host.remember(
          'alarms',
          alarms.map((each) => (each.id === changed.id ? changed : each)),
        )
        return alarms.some(({ id }) => id === changed.id) ? 0 : 2
      },
      deleteAlarmClock: (args, host) => {
        const alarms = alarmsOf(host)
        const left = alarms.filter(({ id }) => id !== (args as Alarm).id)
        host.remember('alarms', left)
        return left.length < alarms.length ? 0 : 2
      },
    },
  },
]

/** When an alarm rings next, in milliseconds; null when it is switched off. */
export function nextRing(alarm: JsonObject, now: Date): number | null {
  if (alarm.isClosed === true || alarm.needRing === false) return null
  const weekdays = String(alarm.repeat ?? '')
    .split(',')
    .filter(Boolean)
    .map((day) => Number(day) % 7)
  const at = new Date(now)
  at.setHours(Number(alarm.triggerHour), Number(alarm.triggerMinutes), 0, 0)
  if (at < now) at.setDate(at.getDate() + 1)
  for (let days = 0; days < 7 && weekdays.length > 0 && !weekdays.includes(at.getDay()); days++) {
    at.setDate(at.getDate() + 1)
  }
  return at.getTime()
}

/** Rings the alarm whose turn is next, without waiting for its time; false when none is switched on. */
export async function ring(host: SandboxHost): Promise<boolean> {
  const now = new Date()
  const next = alarmsOf(host)
    .flatMap((each) => ({ each, at: nextRing(each, now) ?? Number.POSITIVE_INFINITY }))
    .filter(({ at }) => at !== Number.POSITIVE_INFINITY)
    .sort((one, other) => one.at - other.at)[0]?.each
  if (next) await host.cover(() => sound(host, next))
  return next !== undefined
}

/** A hidden tab may look at the clock only once a minute. */
const longestGap = 5 * 60_000

/** Rings by the clock for as long as the page is open. What a sleeping computer has missed stays silent. */
export function ringByTheClock(host: SandboxHost): void {
  let last = new Date()
  setInterval(() => {
    const now = new Date()
    const hasSlept = now.getTime() - last.getTime() > longestGap
    for (const each of hasSlept ? [] : alarmsOf(host)) {
      const at = nextRing(each, last)
      if (at !== null && at >= last.getTime() && at < now.getTime()) void host.cover(() => sound(host, each))
    }
    last = now
  }, 1000)
}

async function sound(host: SandboxHost, rung: Alarm): Promise<void> {
  await host.ask({
    title: String(rung.desc ?? ''),
    text: String(rung.desc2 ?? ''),
    choices: [{ label: '停止', value: null }],
    otherwise: null,
    fullScreen: true,
    plays: { picture: String(rung.localImagePath), sound: String(rung.localAlarmPath) },
  })
  if (rung.repeat) return
  host.remember(
    'alarms',
    alarmsOf(host).map((each) => (each.id === rung.id ? { ...each, isClosed: true } : each)),
  )
}

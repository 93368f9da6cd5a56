import { connection, type Life, lifecycle } from '#platform'
import { DateUtil } from './DateUtil.ts'
import { NetWorkUtils } from './NetWorkUtils.ts'

const hour = 3_600_000

const dayOf = (time: number) => DateUtil.toSameDay(new Date(time)).getTime()

/**
 * Runs whenever the fan comes back to the app after more than an hour, or on another day: what is shown may be of
 * yesterday. Where they are back before their network, it runs again with that.
 */
export function afterLongAbsence(life: Life, react: () => void): void {
  let leftAt = Date.now()
  let waitsForNetwork = false
  const onReturn = async () => {
    react()
    waitsForNetwork = !(await NetWorkUtils.isNetActivity())
  }
  const followApp = (state: string) => {
    if (state === 'background') leftAt = Date.now()
    else if (Date.now() - leftAt > hour || dayOf(leftAt) !== dayOf(Date.now())) void onReturn()
  }
  const followNetwork = (kind: string) => {
    if (!waitsForNetwork || kind === 'none') return
    waitsForNetwork = false
    react()
  }
  life.onEnd(lifecycle.onChange(followApp))
  life.onEnd(connection.onChange(followNetwork))
}

import { DateUtil } from '#system/utils/DateUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { TimeUtils } from '#system/utils/TimeUtils.ts'

const shownKey = 'tip_free_chance'
const timeKey = 'prefs_key_timestamp'
const firstKey = 'prefs_key_free_chance_first_pop'

/** Once a day a fan is told of the free box. Null when that was today already; from then on it was. */
export async function takeFreeTip(): Promise<'first' | 'daily' | null> {
  const now = TimeUtils.timeStamp()
  const wasShown = (await Prefs.get(shownKey, 'int', 0)) !== 0
  const shownAt = await Prefs.get(timeKey, 'int', 0)
  if (wasShown && DateUtil.toSameDayTimeStamp(shownAt) === DateUtil.toSameDayTimeStamp(now)) return null

  await Prefs.setInt(shownKey, 1)
  await Prefs.setInt(timeKey, now)
  if (!(await Prefs.get(firstKey, 'bool', true))) return 'daily'
  await Prefs.setBool(firstKey, false)
  return 'first'
}

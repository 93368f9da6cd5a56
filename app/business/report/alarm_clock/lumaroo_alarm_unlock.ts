import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { integer } from '#platform'
import { reportTable } from '#tellus'
import { unlockCode } from '../unlockCode.ts'
import { alarmKeys } from './alarmKeys.ts'

const Tracer = reportTable('lumaroo_alarm_unlock', {
  alarm_type: integer,
  action: integer,
  pop_type: integer,
  alarm_id: '',
  alarm_title: '',
  alarm_price: '0',
})

export const lumaroo_alarm_unlock = {
  /**
   * 1 shown, 2 its button tapped, 3 closed. The step: 1 too little to pay with, or no ad to be had, 2 the question
   * before, 3 unlocked.
   */
  reportAll(action: number, step: number, alarm: AlarmClock | null): void {
    const type = alarm && unlockCode(alarm.unlockType)
    if (!alarm || !type) return
    new Tracer({ alarm_type: type, action, pop_type: step, ...alarmKeys(alarm) }).report({ isForce: true })
  },
}

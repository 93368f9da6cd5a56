import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'

/** How rows name an alarm and its price. */
export const alarmKeys = ({ id, mainTitle, payMoney }: AlarmClock) => ({
  alarm_id: id?.toString() ?? '',
  alarm_title: mainTitle ?? '',
  alarm_price: payMoney?.toString() ?? '0',
})

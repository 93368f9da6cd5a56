import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { fillPhone } from '#sandbox/fillPhone.ts'
import { host, openPage, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { AlarmClockPresenter } from './AlarmClockPresenter.tsx'

const alarmOf = (name: string) => {
  const address = `${world.address}/files/${name}`
  return AlarmClock.fromJson({
    unlock_type: 'free',
    alarm_url: address,
    cover_ground: address,
    cover_img: address,
  })
}

const settings = page.getByRole('heading', { name: '设置闹钟' })

test('an alarm whose files can’t be had says whether the network is to blame; one that has them needs none', async () => {
  await world.fault('/files/voice', { body: 'voice' })
  await openPage('/alarm_clock/main')
  await AlarmClockPresenter.trySetAlarmClock(alarmOf('nothing'))
  await told(K.server_error_tip)
  await AlarmClockPresenter.trySetAlarmClock(alarmOf('voice'))
  await expect.element(settings).toBeVisible()
  rootNavigator.pop()

  host.network.set('none')
  await AlarmClockPresenter.trySetAlarmClock(alarmOf('nothing'))
  await told(K.networkError)
  await AlarmClockPresenter.trySetAlarmClock(alarmOf('voice'))
  await expect.element(settings).toBeVisible()
})

test('an alarm that a full phone can’t take says so', async () => {
  host.network.set('wifi')
  await world.fault('/files/other', { body: 'voice' })
  await openPage('/alarm_clock/main')
  await fillPhone()
  await AlarmClockPresenter.trySetAlarmClock(alarmOf('other'))
  await told(K.storage_full_tip)
})

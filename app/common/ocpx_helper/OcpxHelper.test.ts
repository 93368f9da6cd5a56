import { md5 } from 'js-md5'
import { expect, test } from 'vitest'
import { startHost, world } from '#sandbox/testing.ts'
import { settings } from '#settings'
import { OcpxHelper } from './OcpxHelper.ts'

const match = '/match/v4/api/302/match'

test('reports the device until the partners have accepted it once', async () => {
  const host = startHost('android')
  host.answer('com.vendra.common.native_call', 'getIMEI', () => null)
  host.answer('com.vendra.common.native_call', 'getOaid', () => 'oaid-1')
  for (const refusal of [{ status: 500 }, { body: 'no' }, { body: '{"ret":0}' }]) {
    await world.fault(match, { ...refusal, times: 1 })
    await OcpxHelper.report()
  }
  for (let start = 0; start < 2; start++) await OcpxHelper.report()

  const requests = await world.requests(match)
  expect(requests).toHaveLength(4)
  const key = new TextEncoder().encode(settings.conversionKey)
  const sent = new TextEncoder().encode(requests[0]?.body)
  const body = new TextDecoder().decode(sent.map((byte, at) => byte ^ (key[at % key.length] ?? 0)))
  expect(JSON.parse(body)).toEqual({
    channel_id: '10010000',
    imei: '',
    mu_id: '',
    android_id: 'sandbox-android-id',
    os: 'android',
    oaid: 'oaid-1',
  })
  expect(Object.fromEntries(requests[0]?.query ?? []).sign).toBe(
    md5('10010000sandbox-android-idandroidoaid-1'),
  )
})

import { beforeEach, expect, test, vi } from 'vitest'
import { HostError, integer } from '#platform'
import { host, startHost } from '#sandbox/testing.ts'
import { ReportBuilder, ReportHelper, reportTable } from './index.ts'

const rows = 'com.vendra.tellus/method'
const phone = 'com.vendra.quillfern.tellus/method'

const OrderRow = reportTable('lumaroo_product_order', { action: integer, product_id: '0', pay_result: 99 })

beforeEach(() => void startHost('android'))

test('a row carries every key in order: its value, else the unset value, and null for a missing one', () => {
  new OrderRow({ action: 5, product_id: undefined }).report()
  new OrderRow().put('pay_result', 1).report({ isForce: true })
  new ReportBuilder({ tableName: 'lumaroo_welfare_page', data: { action: 1 } }).report()

  expect(host.calls(rows).map(({ method, args }) => `${method} ${JSON.stringify(args)}`)).toEqual([
    'reportData {"tableName":"lumaroo_product_order","data":{"action":5,"product_id":null,"pay_result":99},"isForce":false}',
    'reportData {"tableName":"lumaroo_product_order","data":{"action":null,"product_id":"0","pay_result":1},"isForce":true}',
    'reportData {"tableName":"lumaroo_welfare_page","data":{"action":1},"isForce":false}',
  ])
})

test.for([
  [
    'android',
    ['init', 'reportActive', 'handleAuthorize', 'saveOpenId {"open_id":"o"}', 'saveUUID {"uuid":"u"}'],
  ],
  ['ios', ['init', 'reportActive', 'saveOpenId {"open_id":"o"}', 'saveUUID {"uuid":"u"}']],
  ['windows', []],
] as const)('%s hears of the start, the consent and the fan', ([platform, calls]) => {
  startHost(platform)
  ReportHelper.init()
  ReportHelper.reportActive()
  ReportHelper.handleAuthorize()
  ReportHelper.saveOpenId('o')
  ReportHelper.saveUUID('u')
  new OrderRow().report()
  const heard = host.traffic.map(({ method, args }) => (args ? `${method} ${JSON.stringify(args)}` : method))
  expect(heard.filter((call) => !call.startsWith('reportData'))).toEqual(calls)
  expect(host.calls(rows, 'reportData')).toHaveLength(calls.length ? 1 : 0)
})

test('a row that the phone refuses is lost without a crash report', async () => {
  const onCrash = vi.fn()
  window.addEventListener('unhandledrejection', onCrash)
  host.answer(rows, 'reportData', () => Promise.reject(HostError.notImplemented('reportData')))
  new OrderRow().report()
  await new Promise((done) => setTimeout(done, 50))
  window.removeEventListener('unhandledrejection', onCrash)
  expect(onCrash).not.toHaveBeenCalled()
})

test('an Android phone is asked for the install channel until it names one', async () => {
  host.answer(phone, 'getRealChannelId', () => '')
  expect(await ReportHelper.getRealChannelId()).toBe('')
  host.answer(phone, 'getRealChannelId', () => Promise.reject(new Error('broken')))
  await expect(ReportHelper.getRealChannelId()).rejects.toThrow('broken')
  host.answer(phone, 'getRealChannelId', () => '10010001')
  expect([await ReportHelper.getRealChannelId(), await ReportHelper.getRealChannelId()]).toEqual([
    '10010001',
    '10010001',
  ])
  expect(host.calls(phone, 'getRealChannelId')).toHaveLength(3)
})

test('other phones have one fixed install channel', async () => {
  startHost('ios')
  expect(await ReportHelper.getCurrentChannelId()).toBe('233333')
  expect(host.traffic).toEqual([])
})

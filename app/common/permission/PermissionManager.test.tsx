import { describe, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { HostError, NavigatorView, rootNavigator } from '#platform'
import { startHost } from '#sandbox/testing.ts'
import { AndroidPermissionManager } from './AndroidPermissionManager.ts'
import { IosPermissionManager } from './IosPermissionManager.tsx'
import { PermissionManager } from './PermissionManager.ts'

const channel = 'com.vendra.quillfern/permission_sdk'

test.each(['android', 'ios'] as const)(
  '%s that is silent about permissions holds nobody',
  async (platform) => {
    const host = startHost(platform)
    const silence = () => new Promise(() => {})
    for (const method of ['getPermissionIds', 'check']) host.answer(channel, method, silence)
    const manager = new PermissionManager()
    const answers = [manager.request(1), manager.check(1), manager.getUnAuthoritiesPermissions(1)]
    expect(await Promise.all(answers)).toEqual([2, false, []])
  },
)

describe('Android', () => {
  function managerWith(getPermissionIds: () => unknown, request: () => unknown = () => 1) {
    const host = startHost('android')
    host.answer(channel, 'getPermissionIds', getPermissionIds)
    host.answer(channel, 'check', () => false)
    host.answer(channel, 'request', request)
    return { manager: new AndroidPermissionManager(), host }
  }

  test('asks the phone no more than it must', async () => {
    const { host } = managerWith(() => [21])
    const manager = new PermissionManager()
    const asked = () => host.calls(channel).map(({ method }) => method)
    await manager.request(2)
    expect(asked()).toEqual(['getPermissionIds', 'check', 'request'])
    await manager.request(2)
    expect(asked().slice(3)).toEqual(['check', 'request'])
    host.answer(channel, 'check', () => true)
    expect(await manager.request(2)).toBe(1)
    expect(asked().slice(5)).toEqual(['check'])
  })

  test('asks for the numbers of a scene once, unless it needs none or the phone failed', async () => {
    const answers: (number[] | null | Error)[] = [new HostError('-1', 'busy'), null, [11]]
    const { manager, host } = managerWith(() => {
      const answer = answers.shift() ?? null
      if (answer instanceof Error) throw answer
      return answer
    })
    const results = [await manager.requestInternal(1), await manager.requestInternal(1)]
    results.push(await manager.requestInternal(1), await manager.requestInternal(1))
    expect(results).toEqual([1, 1, 1, 1])
    expect(host.calls(channel, 'getPermissionIds')).toHaveLength(3)
    expect(host.calls(channel, 'request').map(({ args }) => args)).toEqual([
      { ids: [] },
      { ids: [11] },
      { ids: [11] },
    ])
  })

  test.each([
    ['an error', () => Promise.reject(new HostError('-1', 'no'))],
    ['no answer', () => null],
  ])('takes %s for a refusal', async (_, request) => {
    const { manager } = managerWith(() => [11], request)
    expect(await manager.requestInternal(1)).toBe(2)
  })
})

describe('iOS after a refusal for good', () => {
  async function managerWith({ opens = true, granted = true }) {
    const host = startHost('ios')
    host.answer(channel, 'isAlwaysDenied', () => true)
    host.answer(channel, 'check', () => granted)
    host.answer(channel, 'jumpPermissionPage', () => {
      if (opens) {
        host.visibility.set('background')
        setTimeout(() => host.visibility.set('foreground'), 10)
      }
      return opens
    })
    await render(<NavigatorView navigator={rootNavigator} />)
    return new IosPermissionManager()
  }
  const tips = page.getByText('图片保存失败')

  test.each([
    { case: 'granted in the settings', tap: '去开启', result: 1 },
    { case: 'not granted there', tap: '去开启', granted: false, result: 2 },
    { case: 'settings that do not open', tap: '去开启', opens: false, result: 2 },
    { case: 'no wish to go there', tap: '取消', result: 2 },
  ])('$case', async ({ tap, result, ...phone }) => {
    const manager = await managerWith(phone)
    const request = manager.requestInternal(4)
    await page.getByRole('button', { name: tap }).click()
    expect(await request).toBe(result)
    await expect.element(tips).not.toBeInTheDocument()
  })

  test('who asks again gets the same answer, another scene its own', async () => {
    const manager = await managerWith({})
    const photos = [manager.requestInternal(4), manager.requestInternal(4)]
    const alarm = manager.requestInternal(2)
    await expect.element(tips).toBeInTheDocument()
    await expect.element(page.getByText('闹铃设置失败')).toBeVisible()
    await page.getByRole('button', { name: '取消' }).last().click()
    expect(await alarm).toBe(2)
    await page.getByRole('button', { name: '去开启' }).click()
    expect(await Promise.all(photos)).toEqual([1, 1])
  })
})

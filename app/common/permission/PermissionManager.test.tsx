import { describe, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { HostError, NavigatorView, rootNavigator } from '#platform'
import { startHost } from '#sandbox/testing.ts'
import { AndroidPermissionManager } from './AndroidPermissionManager.ts'
import { IosPermissionManager } from './IosPermissionManager.tsx'

const channel = 'com.vendra.quillfern/permission_sdk'

describe('Android', () => {
  function managerWith(getPermissionIds: () => unknown, request: () => unknown = () => 1) {
    const host = startHost('android')
    host.answer(channel, 'getPermissionIds', getPermissionIds)
    host.answer(channel, 'check', () => false)
    host.answer(channel, 'request', request)
    return { manager: new AndroidPermissionManager(), host }
  }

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

  test('takes an error for a refusal', async () => {
    const { manager } = managerWith(
      () => [11],
      () => {
        throw new HostError('-1', 'no')
      },
    )
    expect(await manager.requestInternal(1)).toBe(2)
  })
})

describe('iOS after a refusal for good', () => {
  test.each([
    { case: 'granted in the settings', tap: '去开启', opens: true, granted: true, result: 1 },
    { case: 'not granted there', tap: '去开启', opens: true, granted: false, result: 2 },
    { case: 'settings that do not open', tap: '去开启', opens: false, granted: true, result: 2 },
    { case: 'no wish to go there', tap: '取消', opens: true, granted: true, result: 2 },
  ])('$case', async ({ tap, opens, granted, result }) => {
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
    const request = new IosPermissionManager().requestInternal(4)
    await page.getByRole('button', { name: tap }).click()
    expect(await request).toBe(result)
    await expect.element(page.getByText('图片保存失败')).not.toBeInTheDocument()
  })
})

import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'
import { NavigatorView, rootNavigator } from '#platform'
import { host, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { LoginDialog } from './LoginDialog.tsx'

LoginHelper.openLoginDialog = LoginDialog.show

test('a login that ends after its dialog was closed closes the next one', async () => {
  await render(<NavigatorView navigator={rootNavigator} />)
  let agree = (_code: string) => {}
  const answer = new Promise<string>((resolve) => {
    agree = resolve
  })
  const asked = vi.spyOn(host, 'ask').mockReturnValue(answer)

  const closed: boolean[] = []
  LoginHelper.showLoginUI({ callback: (success) => closed.push(success) })
  await page.getByRole('button', { name: 'QQ登录' }).click()
  await vi.waitFor(() => expect(asked).toHaveBeenCalled())
  expect(document.querySelector('[aria-busy=true]')).not.toBeNull()
  await page.getByRole('button', { name: '关闭' }).click()
  await vi.waitFor(() => expect(closed).toEqual([false]))

  LoginHelper.showLoginUI({ callback: (success) => closed.push(success) })
  agree('first-fan')
  await vi.waitFor(() => expect(closed).toEqual([false, true]))
  await told('登录成功')
})

test('a tap while the phone itself still logs in is not lost', async () => {
  await render(<NavigatorView navigator={rootNavigator} />)
  const letGo = await world.hold('/login/api/auth/v2/login/device', { times: 1 })
  LoginHelper.logout()
  const closed = new Promise<boolean>((resolve) => LoginHelper.showLoginUI({ callback: resolve }))
  await page.getByRole('button', { name: 'QQ登录' }).click()
  await letGo()
  expect(await closed).toBe(true)
  expect(LoginHelper.loginType).toBe(LoginType.qq)
})

test('a dialog that a page covers gives way to the next one', async () => {
  const closed: boolean[] = []
  const ask = () => LoginHelper.showLoginUI({ callback: (success) => closed.push(success) })
  expect([ask(), ask()]).toEqual([true, false])
  rootNavigator.push(() => null)
  await vi.waitFor(() => expect(closed).toEqual([false]))
  expect(ask()).toBe(true)
})

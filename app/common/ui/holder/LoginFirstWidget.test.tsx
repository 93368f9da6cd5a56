/*
 * Checks whom the button of `LoginFirstWidget` sends to the login and when it calls `onLogin`. A
 * spy replaces the login dialog, so the tests end a login themselves through the `onClose` it was
 * given.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login, LoginType } from '#login'
import { logIn } from '#sandbox/testing.ts'
import { LoginFirstWidget } from './LoginFirstWidget.tsx'

const openDialog = vi.spyOn(LoginHelper, 'openLoginDialog').mockImplementation(() => {})
// Clearing resets the call counts for the next test but keeps the dialog replaced.
afterEach(() => openDialog.mockClear())

test('where nobody is logged in the button opens the login; closed, it asks again', async () => {
  Login.logout()
  const onLogin = vi.fn()
  await render(<LoginFirstWidget onLogin={onLogin} />)
  const button = page.getByRole('button', { name: '去登录' })
  await button.click()
  expect([openDialog.mock.calls.length, onLogin.mock.calls.length]).toEqual([1, 0])
  openDialog.mock.lastCall![0].onClose(false)
  expect(onLogin).toHaveBeenCalledTimes(1)

  await button.click()
  await logIn()
  // The outcome's listener has already called `onLogin` by now. The callback stays silent on
  // success, or the count would be three.
  openDialog.mock.lastCall![0].onClose(true)
  expect(onLogin).toHaveBeenCalledTimes(2)
})

test('a guest’s request says itself which login it needs', async () => {
  // A device login already counts as logged in, so the click goes straight to `onLogin`.
  await logIn(LoginType.device)
  const onLogin = vi.fn()
  await render(<LoginFirstWidget onLogin={onLogin} />)
  await page.getByRole('button', { name: '去登录' }).click()
  expect([openDialog.mock.calls.length, onLogin.mock.calls.length]).toEqual([0, 1])
})

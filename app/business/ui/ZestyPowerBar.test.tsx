import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { UserInfo } from '#business/bean/user/UserInfo.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { Provide, provideValue } from '#platform'
import { ZestyPowerBar } from './ZestyPowerBar.tsx'

test('the bar shows all digits of the energy as it changes, never a debt, and no 0 that it only guesses', async () => {
  const user = new UserModel()
  await render(
    <Provide models={[provideValue(UserModel, user)]}>
      <ZestyPowerBar onTap={() => {}} />
    </Provide>,
  )
  const bar = page.getByRole('button', { name: '澄悦能量' })
  await expect.element(bar).toHaveTextContent(/^–$/)
  user.userInfo = new UserInfo()
  user.energy = -3
  user.notifyListeners()
  await expect.element(bar).toHaveTextContent(/^0$/)
  user.energy = 1234567
  user.notifyListeners()
  await expect.element(bar).toHaveTextContent(/^1234567$/)
})

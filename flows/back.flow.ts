import { flow } from './app.ts'

flow(
  'the system back leads out of pages, any number of times, and at last out of the app',
  async ({ app }) => {
    const { page } = app
    await app.start()
    for (let round = 0; round < 10; round++) {
      await page.getByRole('button', { name: '《用户协议》' }).tap()
      await page.getByRole('heading', { name: '用户协议', exact: true }).waitFor()
      await app.back()
      await page.getByRole('button', { name: '同意', exact: true }).waitFor()
    }
    await app.back()
    await page.waitForURL('about:blank')
  },
)

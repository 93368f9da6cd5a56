import { expect } from 'vitest'
import { flow } from './app.ts'

flow(
  'the system back leads out of pages, any number of times, and at last out of the app',
  async ({ app }) => {
    const { page } = app
    await app.start()
    for (let round = 0; round < 10; round++) {
      await app.tap('《用户协议》')
      await page.getByRole('heading', { name: '用户协议', exact: true }).waitFor()
      await app.back()
      await page.getByRole('button', { name: '同意', exact: true }).waitFor()
    }
    await app.back()
    await page.waitForURL('about:blank')
  },
)

flow('a web page that was wandered through leaves nothing behind to go back to', async ({ app }) => {
  const { page } = app
  await app.server.fault('/agreements/agreement', { body: '<a href="more">more</a>', type: 'text/html' })
  await app.server.fault('/agreements/more', { body: 'the end', type: 'text/html' })
  await app.start()
  const opener = page.getByRole('button', { name: '《用户协议》' })
  const heading = page.getByRole('heading', { name: '用户协议', exact: true })
  const web = page.frameLocator('iframe')
  await opener.tap()
  // A browser ignores taps on a foreign page that has just moved.
  const wander = async () => {
    const link = web.getByText('more')
    if (await link.isVisible()) await link.tap({ timeout: 1000 }).catch(() => {})
    return web.getByText('the end').isVisible()
  }
  await expect.poll(wander, { interval: 500 }).toBe(true)
  await page.getByRole('button', { name: '返回' }).tap()
  await heading.waitFor({ state: 'detached' })

  await opener.tap()
  await heading.waitFor()
  await app.back()
  await heading.waitFor({ state: 'detached' })
})

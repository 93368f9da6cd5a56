import { expect } from 'vitest'
import { flow } from './app.ts'

flow('a page that holds the app in a frame gets an empty one', async ({ app }) => {
  const { page } = app
  await app.start()
  const address = new URL('/?alone', page.url()).href
  const answer = await page.request.get(address)
  expect(answer.headers()['content-security-policy']).toBe("frame-ancestors 'none'")

  // Also where a host serves the app without that header.
  const body = await answer.text()
  await page.route(address, (route) => route.fulfill({ body, contentType: 'text/html' }))
  const refused = page.waitForEvent('console', (message) => message.text().includes('starts in no frame'))
  await page.setContent(`<iframe src="${address}"></iframe>`)
  await refused
  expect(await page.frameLocator('iframe').locator('#root > *').count()).toBe(0)
})

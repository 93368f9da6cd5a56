import { longFrames } from './longFrames.mjs'

/** Scrolls through 300 wallpapers on a slow phone; answers how many of a hundred frames were long, for each part of the way. */
export async function benchWallpapers(browser, address) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  await page.goto(`${address}?alone&world=bench-wallpapers`)
  await page.getByRole('button', { name: '同意', exact: true }).tap()
  await page.getByRole('button', { name: '立即体验' }).tap()
  await page.getByRole('button', { name: '明星壁纸，更多' }).tap()
  await page.getByRole('button', { name: '壁纸 7', exact: true }).waitFor()
  await page.waitForTimeout(1000)
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  const parts = []
  const last = page.getByRole('button', { name: '壁纸 300', exact: true })
  while (parts.length < 20 && !(await last.count())) parts.push(await longFrames(page, 6))
  await last.waitFor()
  await context.close()
  return parts
}

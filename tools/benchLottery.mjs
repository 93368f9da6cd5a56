import { longFrames } from './longFrames.mjs'

/** Answers the share of long frames in each act of the slot machine: locked, springing open, calling, and the prize. */
export async function benchLottery(browser, address, width, { rate = 4 } = {}) {
  const context = await browser.newContext({ viewport: { width, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  const button = (name) => page.getByRole('button', { name, exact: true })
  await page.goto(`${address}?alone&world=bench-lottery-${width}`)
  await button('同意').tap()
  await button('QQ登录').tap()
  await page.getByText('独家福利').tap()
  // Today's gift of a free box.
  await button('收下').tap()
  await page.waitForTimeout(1000)

  const watch = (time) => longFrames(page, () => page.waitForTimeout(time))
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate })
  const shares = [await watch(2000)]
  await button('开始').tap()
  shares.push(await watch(1400))
  await page.waitForTimeout(1000)
  shares.push(await watch(4000))
  await button('盲盒5').tap()
  await button('收下').waitFor()
  shares.push(await watch(2500))
  await context.close()
  return shares
}

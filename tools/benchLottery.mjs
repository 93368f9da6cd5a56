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

  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate })
  const shares = [await longFrames(page, 2000)]
  await button('开始').tap()
  shares.push(await longFrames(page, 1400))
  await page.waitForTimeout(1000)
  shares.push(await longFrames(page, 4000))
  await button('盲盒5').tap()
  await button('收下').waitFor()
  shares.push(await longFrames(page, 2500))
  await context.close()
  return shares
}

/** How many of a hundred frames take more than 25 ms. */
function longFrames(page, time) {
  return page.evaluate(
    (time) =>
      new Promise((done) => {
        const frames = []
        const start = performance.now()
        let last = start
        const count = (now) => {
          frames.push(now - last)
          last = now
          if (now - start < time) requestAnimationFrame(count)
          else done((frames.filter((length) => length > 25).length / frames.length) * 100)
        }
        requestAnimationFrame(count)
      }),
    time,
  )
}

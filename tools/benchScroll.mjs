import { longScrollFrames } from './longFrames.mjs'

/** Long lists: how a guest comes to them, and what stands at their end; that of the square is too far away. */
const lists = {
  '300 wallpapers': {
    open: (page) => page.getByRole('button', { name: '明星壁纸，更多' }).tap(),
    first: (page) => page.getByRole('button', { name: '壁纸 7', exact: true }),
    last: (page) => page.getByRole('button', { name: '壁纸 300', exact: true }),
  },
  'the square': {
    open: (page) => page.getByRole('navigation').getByRole('button', { name: '发现' }).tap(),
    first: (page) => page.getByRole('article').first(),
  },
}

/** Scrolls through each on a slow phone; answers how many of a hundred frames were long, for each part of the way. */
export async function benchScroll(browser, address) {
  const results = {}
  for (const [name, list] of Object.entries(lists)) results[name] = await scroll(browser, address, list)
  return results
}

async function scroll(browser, address, { open, first, last }) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  await page.goto(`${address}?alone&world=bench-scroll`)
  await page.getByRole('button', { name: '同意', exact: true }).tap()
  await page.getByRole('button', { name: '立即体验' }).tap()
  await open(page)
  await first(page).waitFor()
  await page.waitForTimeout(1000)
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  const parts = []
  while (parts.length < 20 && !(await last?.(page).count())) parts.push(await longScrollFrames(page, 6))
  await context.close()
  return parts
}

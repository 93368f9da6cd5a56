import { longestTasks } from './longestTasks.mjs'

/** Swipes through the home tab's highlights; answers the values of each measure. */
export async function benchVideos(browser, address, { count = 20, rate = 4 } = {}) {
  const phone = await openVideos(browser, address, 'bench-videos')
  const { page, session } = phone
  await page.evaluate(() => {
    window.firstFrames = []
  })
  await session.send('Emulation.setCPUThrottlingRate', { rate })
  await browser.startTracing(page, { categories: ['-*', 'disabled-by-default-devtools.timeline'] })
  for (let at = 0; at < count; at++) await swipe(phone, 1200)
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString())
  const frames = await page.evaluate(() => window.firstFrames)
  await page.context().close()

  const timesOf = (isList) => frames.filter((each) => each.isList === isList).map(({ time }) => time)
  return {
    'swipe to the next video’s first frame': [timesOf(false), 'ms'],
    'the same for media lists': [timesOf(true), 'ms'],
    [`longest tasks while swiping through ${count}`]: [longestTasks(traceEvents), 'ms'],
  }
}

/** The first highlight of the home tab plays. */
export async function openVideos(browser, address, world) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  await page.addInitScript(watchVideos)
  await page.goto(`${address}?alone&world=${world}`)
  await page.getByRole('button', { name: '同意', exact: true }).tap()
  await page.getByRole('button', { name: '立即体验' }).tap()
  await page.getByRole('button', { name: '第十二遍，一次过', exact: true }).tap()
  await page.waitForFunction(() => window.firstFrames.length > 0)
  await page.waitForTimeout(2000)
  return { page, session: await context.newCDPSession(page) }
}

/** A flick of 110 ms as the page sees it, however busy the machine is. */
export async function swipe({ page, session }, pause, isUpwards = true) {
  let timestamp = Date.now() / 1000
  const touch = async (type, y) => {
    timestamp += 0.011
    const touchPoints = y === null ? [] : [{ x: 195, y }]
    await session.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp })
  }
  for (let way = 0; way <= 360; way += 40) {
    await touch(way === 0 ? 'touchStart' : 'touchMove', isUpwards ? 640 - way : 280 + way)
  }
  await touch('touchEnd', null)
  await page.waitForTimeout(pause)
}

/** Runs in the page: from the finger's leave to the first frame that moves, and how many players live at once. */
function watchVideos() {
  window.firstFrames = []
  window.mostPlayers = 0
  let left = 0
  const made = new Set()
  const create = document.createElement.bind(document)
  document.createElement = (name, options) => {
    const element = create(name, options)
    if (name === 'video') made.add(new WeakRef(element))
    return element
  }
  addEventListener(
    'touchend',
    () => {
      left = performance.now()
    },
    true,
  )
  addEventListener(
    'play',
    ({ target: video }) => {
      const living = [...made].filter((each) => each.deref()?.networkState > 0)
      window.mostPlayers = Math.max(window.mostPlayers, living.length)
      const since = left
      const still = video.currentTime
      const look = (now, { mediaTime }) => {
        if (mediaTime <= still) video.requestVideoFrameCallback(look)
        else if (since > 0)
          window.firstFrames.push({ isList: video.src.startsWith('blob:'), time: now - since })
      }
      video.requestVideoFrameCallback(look)
    },
    true,
  )
}

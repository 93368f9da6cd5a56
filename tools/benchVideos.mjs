/** Swipes through the home tab's highlights, to the last and back and again; answers the values of each measure. */
export async function benchVideos(browser, address, { few = 20, many = 200, rate = 4 } = {}) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  await page.addInitScript(watchVideos)
  const session = await context.newCDPSession(page)
  await page.goto(`${address}?alone&world=bench-videos`)
  await page.getByRole('button', { name: '同意', exact: true }).tap()
  await page.getByRole('button', { name: '立即体验' }).tap()
  await page.getByRole('button', { name: '第十二遍，一次过', exact: true }).tap()
  await page.waitForFunction(() => window.firstFrames.length > 0)
  await page.waitForTimeout(2000)
  await page.evaluate(() => {
    window.firstFrames = []
  })

  await session.send('Emulation.setCPUThrottlingRate', { rate })
  await browser.startTracing(page, { categories: ['-*', 'disabled-by-default-devtools.timeline'] })
  for (let count = 0; count < few; count++) await swipe(page, session, 1200)
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString())
  const frames = await page.evaluate(() => window.firstFrames)
  const heapOfFew = await heapOf(session)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 })
  for (let count = few; count < many; count++) await swipe(page, session, 350, count % (2 * few) < few)
  await page.waitForTimeout(1500)
  const heapOfMany = await heapOf(session)
  const players = await page.evaluate(() => window.mostPlayers)
  await context.close()

  const main = traceEvents.find(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain')
  const tasks = traceEvents.filter(
    ({ name, tid, pid }) => name === 'RunTask' && tid === main.tid && pid === main.pid,
  )
  const timesOf = (isList) => frames.filter((each) => each.isList === isList).map(({ time }) => time)
  return {
    'swipe to the next video’s first frame': [timesOf(false), 'ms'],
    'the same for media lists': [timesOf(true), 'ms'],
    'longest tasks while swiping through 20': [
      tasks
        .map(({ dur = 0 }) => dur / 1000)
        .toSorted((a, b) => b - a)
        .slice(0, 5),
      'ms',
    ],
    [`heap after ${many} videos against ${few}`]: [[(heapOfMany / heapOfFew) * 100], '%'],
    'most players alive': [[players], ''],
  }
}

/** A flick of 110 ms as the page sees it, however busy the machine is. */
async function swipe(page, session, pause, isUpwards = true) {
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

async function heapOf(session) {
  await session.send('HeapProfiler.collectGarbage')
  return (await session.send('Runtime.getHeapUsage')).usedSize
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

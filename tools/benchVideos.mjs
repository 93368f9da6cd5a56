// Swipes through the full-screen videos of the gallery, built as the app is: no page of the app leads there at once.
import { rename } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { build, preview } from 'vite'

const configFile = fileURLToPath(new URL('../vite.config.ts', import.meta.url))
const outDir = join(tmpdir(), `gallery-${process.pid}`)

/** Answers the values of each measure, one a swipe. */
export async function benchVideos(browser, { few = 20, many = 200, rate = 4 } = {}) {
  const input = fileURLToPath(new URL('../app/gallery.html', import.meta.url))
  const gallery = { outDir, emptyOutDir: true, rolldownOptions: { input } }
  await build({ configFile, logLevel: 'warn', build: gallery })
  // The sandbox gives its phone to the first page alone.
  await rename(join(outDir, 'gallery.html'), join(outDir, 'index.html'))
  const server = await preview({ configFile, logLevel: 'warn', build: gallery, preview: { port: 0 } })
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  await page.addInitScript(watchVideos)
  const session = await context.newCDPSession(page)
  await page.goto(`${server.resolvedUrls.local[0]}?alone&world=bench-videos`)
  await page.getByRole('button', { name: 'Normal', exact: true }).tap()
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
  for (let count = few; count < many; count++) await swipe(page, session, 350)
  await page.waitForTimeout(1500)
  const heapOfMany = await heapOf(session)
  const players = await page.evaluate(() => window.mostPlayers)
  await context.close()
  await server.close()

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
async function swipe(page, session, pause) {
  let timestamp = Date.now() / 1000
  const touch = async (type, y) => {
    timestamp += 0.011
    const touchPoints = y === null ? [] : [{ x: 195, y }]
    await session.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp })
  }
  await touch('touchStart', 640)
  for (let y = 600; y >= 280; y -= 40) await touch('touchMove', y)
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

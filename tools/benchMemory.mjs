import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { openVideos, swipe } from './benchVideos.mjs'
import { findChromium } from './chromium.mjs'

/** Lets the bench open any page by its path, and know when it is back at the home tab. */
const door = {
  name: 'door',
  enforce: 'pre',
  transform: (code, id) =>
    id.endsWith('/app/main.tsx')
      ? `${code}\nwindow.door = { routes: RouteManager.instance, navigator: rootNavigator }`
      : null,
}

const pages = [
  ['/alarm_clock/main'],
  ['/mine_page/main'],
  ['/goods_page/detail', { id: 1 }],
  ['/topic/topic_sample_list', { topic_id: '105' }],
  ['/star_rank/main'],
  ['/wallpaper/main'],
  ['/task_page/main'],
  ['/chat/chat_page', { param: { starNpcId: 'lanlan', topicId: null } }],
  ['/lottery/main'],
  ['/call_show/main'],
  ['starinfo/main', { starId: 5 }],
  ['/shop_page/main'],
  ['/goods_page/orderlist'],
  ['/topic/mine', { userid: '10001' }],
  ['/star_rank/detail', { id: 7 }],
  ['/wallapaper/detail', { detail: [{ id: 1 }], index: 0 }],
  ['/chat/contact'],
  ['/topic/send', { topic_id: '105' }],
  ['/discover/carefully_chosen'],
  ['/topic/my_message'],
]

/** What the app holds after many videos and pages, against that after a few. */
export async function benchMemory(configFile, { videos = [20, 200], visits = [30, 300] } = {}) {
  const outDir = await mkdtemp(join(tmpdir(), 'bench-'))
  await build({ configFile, logLevel: 'warn', plugins: [door], build: { outDir } })
  const server = await preview({ configFile, logLevel: 'warn', build: { outDir }, preview: { port: 0 } })
  const browser = await chromium.launch({
    executablePath: findChromium() ?? undefined,
    // The machine code of what runs often grows for long, and says nothing about the app.
    args: ['--js-flags=--no-opt,--no-maglev,--no-sparkplug'],
  })
  const address = server.resolvedUrls.local[0]
  const [few, many] = videos
  const [pager, home] = [await openVideos(browser, address, 'bench-memory'), await openHome(browser, address)]
  const [afterVideos, afterPages] = await Promise.all([
    growth(pager, videos, (count) => swipe(pager, 350, count % (2 * few) < few)),
    growth(home, visits, (count) => visit(home, pages[count % pages.length])),
  ])
  const players = await pager.page.evaluate(() => window.mostPlayers)
  await browser.close()
  await server.close()
  await rm(outDir, { recursive: true })
  return {
    [`heap after ${many} videos against ${few}`]: [afterVideos, '%'],
    'most players alive': [players, ''],
    [`heap after ${visits[1]} pages against ${visits[0]}`]: [afterPages, '%'],
  }
}

async function growth(phone, [few, many], act) {
  let first = 0
  for (let count = 0; count < many; count++) {
    if (count === few) first = await heapOf(phone)
    await act(count)
  }
  return ((await heapOf(phone)) / first) * 100
}

async function heapOf({ page, session }) {
  await page.waitForTimeout(1500)
  // What the sandbox's phone and the browser's console have noted isn't the app's.
  await page.evaluate(() => {
    window.xinggang.host.traffic.length = 0
  })
  await session.send('Runtime.discardConsoleEntries')
  await session.send('HeapProfiler.collectGarbage')
  return (await session.send('Runtime.getHeapUsage')).usedSize
}

async function openHome(browser, address) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  await page.goto(`${address}?alone&world=bench-memory`)
  await page.getByRole('button', { name: '同意', exact: true }).tap()
  await page.getByRole('button', { name: 'QQ登录' }).tap()
  await page.getByAltText('澜澜的晚安港湾').waitFor()
  return { page, session: await context.newCDPSession(page) }
}

async function visit({ page }, to) {
  await page.evaluate((to) => window.door.routes.jumpWithParams(...to), to)
  do {
    await page.waitForTimeout(500)
    // Some pages have opened a dialog by now.
    await page.evaluate(() => window.xinggang.host.pressBack())
  } while (await page.evaluate(() => window.door.navigator.canPop))
}

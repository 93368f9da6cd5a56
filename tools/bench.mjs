// Measures the built app on a slow phone: four times CPU slowdown, a first start each round. It judges nothing.
import { fileURLToPath } from 'node:url'
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { benchChat } from './benchChat.mjs'
import { benchLottery } from './benchLottery.mjs'
import { benchMemory } from './benchMemory.mjs'
import { benchScroll } from './benchScroll.mjs'
import { benchVideos } from './benchVideos.mjs'
import { findChromium } from './chromium.mjs'
import { featureScripts } from './featureScripts.mjs'
import { longestTasks } from './longestTasks.mjs'
import { longScrollFrames } from './longFrames.mjs'

const rounds = 7
const configFile = fileURLToPath(new URL('../vite.config.ts', import.meta.url))

const built = await build({ configFile, logLevel: 'warn' })
const server = await preview({ configFile, logLevel: 'warn', preview: { port: 0 } })
const address = server.resolvedUrls.local[0]
const browser = await chromium.launch({
  executablePath: findChromium() ?? undefined,
  // With the first sound it would draw the page's icon for media keys, which no phone's web view does.
  args: ['--disable-features=MediaSessionService'],
})

const results = []
for (let round = 0; round < rounds; round++) results.push(await measure(round))

for (const [name, unit] of [
  ['script before the first screen, gzipped', 'kB'],
  ['first screen drawn', 'ms'],
  ['tap on "guest" to the main page', 'ms'],
  ["main page to the home tab's first content", 'ms'],
  ["tap to the discover tab's first content", 'ms'],
  ["tap to the custom tab's first content", 'ms'],
  ["all script by the home tab's first content", 'kB'],
  ["all script by the discover tab's", 'kB'],
  ["all script by the custom tab's", 'kB'],
  ['long frames of a scroll through the home tab', '%'],
  ['longest task of a tab switch', 'ms'],
  ['tap on a star to its chat of 300 lines', 'ms'],
]) {
  tell(
    name,
    results.map((result) => result[name]),
    unit,
  )
}
const [[largest, size]] = featureScripts(built)
tell(`largest script of a feature, ${largest}`, [size], 'kB')
for (const width of [390, 430]) {
  tell(`long frames of the slot machine, ${width} wide`, await benchLottery(browser, address, width), '%')
}
for (const [name, parts] of Object.entries(await benchScroll(browser, address))) {
  tell(`long frames of a scroll through ${name}`, parts, '%')
}
for (const [name, [values, unit]] of Object.entries(await benchVideos(browser, address)))
  tell(name, values, unit)
await browser.close()
await server.close()
for (const [name, [value, unit]] of Object.entries(await benchMemory(configFile))) tell(name, [value], unit)

function tell(name, all, unit) {
  const values = all.toSorted((a, b) => a - b)
  const [median, worst] = [values[Math.floor(values.length / 2)], values.at(-1)].map((value) =>
    value.toFixed(1),
  )
  console.log(`${name.padEnd(46)} median ${median.padStart(7)} ${unit}   worst ${worst.padStart(7)} ${unit}`)
}

async function measure(round) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })

  const scripts = new Map()
  page.on('response', (response) => {
    const isApps = response.url().endsWith('.js') && !response.url().includes('/~sandbox/')
    if (isApps)
      scripts.set(
        response.url(),
        response.body().then((body) => gzipSync(body).length),
      )
  })

  await page.goto(`${address}?alone&world=bench-${round}`)
  const agree = page.getByRole('button', { name: '同意', exact: true })
  await agree.waitFor()
  const drawn = await page.evaluate(() => {
    const paints = performance.getEntriesByType('paint')
    return paints.find(({ name }) => name === 'first-contentful-paint')?.startTime ?? performance.now()
  })
  const sizeUntil = async (end) => {
    const asked = await page.evaluate((end) => {
      const resources = performance.getEntriesByType('resource')
      return resources.filter(({ startTime }) => startTime < end).map(({ name }) => name)
    }, end)
    const sizes = await Promise.all(asked.map((url) => scripts.get(url) ?? 0))
    return sizes.reduce((sum, size) => sum + size, 0) / 1000
  }
  const firstScript = await sizeUntil(drawn)

  await agree.tap()
  const guest = page.getByRole('button', { name: '立即体验' })
  await guest.waitFor()
  const tapped = performance.now()
  await guest.tap()
  const tab = (name) => page.getByRole('navigation').getByRole('button', { name })
  await tab('发现').waitFor()
  const entered = performance.now() - tapped
  await page.getByAltText('澜澜的晚安港湾').waitFor()
  const filled = performance.now() - tapped - entered
  const homeScript = await sizeUntil(Number.POSITIVE_INFINITY)

  // The rest of the start must not count as the switch's.
  await page.waitForTimeout(1000)
  const longHomeFrames = await longScrollFrames(page, 5)
  const open = async (name, content) => {
    const tapped = performance.now()
    await tab(name).tap()
    await content.waitFor()
    const time = performance.now() - tapped
    await page.waitForTimeout(600)
    return time
  }
  await browser.startTracing(page, {
    categories: ['-*', 'disabled-by-default-devtools.timeline'],
  })
  const toDiscover = await open('发现', page.getByRole('article').first())
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString())
  const discoverScript = await sizeUntil(Number.POSITIVE_INFINITY)
  const toCustom = await open('明星定制', page.getByText('麦屿 团子抱枕').first())
  const customScript = await sizeUntil(Number.POSITIVE_INFINITY)
  await tab('星港').tap()
  const chatOpened = await benchChat(page)
  await context.close()

  return {
    'script before the first screen, gzipped': firstScript,
    'first screen drawn': drawn,
    'tap on "guest" to the main page': entered,
    "main page to the home tab's first content": filled,
    "tap to the discover tab's first content": toDiscover,
    "tap to the custom tab's first content": toCustom,
    "all script by the home tab's first content": homeScript,
    "all script by the discover tab's": discoverScript,
    "all script by the custom tab's": customScript,
    'long frames of a scroll through the home tab': longHomeFrames,
    'longest task of a tab switch': longestTasks(traceEvents)[0],
    'tap on a star to its chat of 300 lines': chatOpened,
  }
}

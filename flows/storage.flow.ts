import { expect } from 'vitest'
import { type App, flow } from './app.ts'

/** Does to what the app stores as real phones do. */
async function storage(app: App, command: 'overrideQuotaForOrigin' | 'clearDataForOrigin', how: object) {
  const devTools = await app.page.context().newCDPSession(app.page)
  const { origin } = new URL(app.server.address)
  await devTools.send(`Storage.${command}`, { origin, ...how } as never)
}

const empty = (app: App) => storage(app, 'clearDataForOrigin', { storageTypes: 'all' })

async function readChat(app: App): Promise<void> {
  await app.tap(/私信$/)
  await app.tap(/^\d 澜澜/)
  await app.button('回复').waitFor()
  await app.tap('返回')
  await app.tap('返回')
}

async function buyLamp(app: App): Promise<void> {
  await app.tap('把灯塔带回家')
  await app.tap('买TA')
  await app.tap('暖光款')
  await app.tap('立即购买')
  await app.tap('提交订单')
  await app.text('支付成功').waitFor()
  await app.tap('返回')
}

flow(
  'a phone that has been full since the first start keeps nobody from a chat or a lamp',
  async ({ app }) => {
    await storage(app, 'overrideQuotaForOrigin', { quotaSize: 1 })
    await app.enter()
    await readChat(app)
    await buyLamp(app)
    expect(await app.server.requests('/api/v2/u/mall/cart/order')).toHaveLength(1)
  },
)

flow('a phone takes the app’s files away while it runs, and the next tap works', async ({ app }) => {
  await app.enter()
  await empty(app)
  await readChat(app)
  await buyLamp(app)
  await empty(app)
  await buyLamp(app)
  expect(await app.server.requests('/api/v2/u/mall/cart/order')).toHaveLength(2)
})

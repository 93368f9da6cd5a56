import { expect } from 'vitest'
import { flow } from './app.ts'

flow('toys come out of their boxes and become a reward that the fan keeps', async ({ app }) => {
  const { page, server } = app
  await app.enter()
  await app.tap(/独家福利$/)
  await page.getByRole('heading', { name: '送你一次免费抽取的机会' }).waitFor()
  const accept = app.button('收下')
  await app.tap(accept)
  await app.tap('开始')

  // A hand points at the boxes once they can be opened.
  await app.button(/^盲盒/).locator('svg').first().waitFor()
  const box = app.button('盲盒5')
  await app.network('none')
  await app.tap(box)
  await app.text('网络好像有点问题，请检查网络并重试哦~').waitFor()
  await app.network('wifi')
  await app.tap(box)
  await app.tap(accept)
  await app.text('花费: 20').first().waitFor()
  await app.tap(box)
  await app.tap(accept)
  await app.button('澄悦能量 1260').waitFor()

  const photos = page.getByRole('article').filter({ hasText: '六星拍立得' })
  await app.tap(photos.getByRole('button', { name: '兑换' }))
  const code = await app.text(/^福利码：/).innerText()
  await app.tap('保存')
  await app.text('保存成功').waitFor()
  await app.tap('关闭')
  await app.tap('返回')

  await app.tap('我的')
  await app.tap('我的福利')
  await app.tap(app.button('六星拍立得').first())
  await app.text(code).waitFor()

  const drawn = (await server.requests('/api/v1/a/lottery/draw')).map(({ body }) => body)
  expect(drawn).toEqual(['method=0', 'method=1'])
  expect(await server.requests('/api/v1/u/welfare/do')).toHaveLength(1)
  expect(await app.calls('com.vendra.common.native_call', 'saveAlbum')).toHaveLength(1)
})

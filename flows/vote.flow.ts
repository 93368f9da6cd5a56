import { expect } from 'vitest'
import { flow } from './app.ts'

/** What the quiz asks, by a word of the question. */
const answers = [
  ['头发', '澜澜'],
  ['丸子头', '柚晴'],
  ['叫一遍', '墨棠'],
  ['折角', '砚舟'],
  ['拯救世界', '朔野'],
  ['海鸥', '麦屿'],
]

flow('a fan wins points in a game, finds a support card, and gives both to a star', async ({ app }) => {
  const { page, server } = app
  await app.enter()
  await app.tap('明星PK榜')
  // For three minutes a second period runs beside it.
  await app.tap(app.button(/进行中$/).filter({ hasNotText: '三分钟烟花' }))
  const first = page.getByRole('heading', { level: 3 }).first()
  const star = await first.innerText()
  await app.tap(app.button('打榜').first())

  await app.tap('打榜，玩游戏赢积分打榜')
  await app.tap(/你有多懂TA$/)
  const game = page.frameLocator('iframe')
  await app.tap(game.getByRole('button', { name: '开始' }))
  for (const _ of answers) {
    const question = await game.getByRole('heading', { level: 2 }).innerText()
    const [, name] = answers.find(([word]) => question.includes(word))!
    await app.tap(game.getByRole('button', { name }))
    await game.getByText(question).waitFor({ state: 'detached' })
  }
  const score = Number((await game.getByText(/^\d+ 分$/).innerText()).split(' ')[0])
  await app.tap(game.getByRole('button', { name: '返回' }))
  await app.text(`${score}积分`).waitFor()

  const byCard = app.button('打榜，用“APP「挺」卡”换积分打榜')
  await app.tap(byCard)
  await app.tap('立即打榜')
  await app.tap('立即前往')
  await app.tap('收下')
  const cards = page.getByRole('article').filter({ hasText: 'APP「挺」卡' })
  await app.tap(cards.getByRole('button', { name: '兑换' }))
  await app.text('兑换份数：1/2').waitFor()
  await app.tap(app.button('兑换').last())
  await app.text('成功兑换挺卡~').waitFor()
  await app.tap('返回')
  await app.tap('返回')

  await app.network('none')
  await app.tap(byCard)
  await app.tap('立即打榜')
  await page.getByRole('status').waitFor()
  await app.network('wifi')
  await app.tap(byCard)
  await app.tap('立即打榜')
  // The thanks go by themselves.
  await app.text('+66积分').waitFor()
  await app.text('+66积分').waitFor({ state: 'detached' })
  await app.text(`${score + 66}积分`).waitFor()
  await app.tap('返回')

  await app.tap('我的积分贡献')
  await page
    .getByRole('dialog')
    .getByText(`${score + 66}`, { exact: true })
    .waitFor()
  const [played] = await server.requests('/api/v2/a/pick/point_game')
  expect(Object.fromEntries(played.query)).toMatchObject({ game: 'qa', score: `${score}` })
  expect(await server.requests('/api/v2/a/pick/exchange_points_card')).toHaveLength(2)
  expect(star).toBe('澜澜')
})

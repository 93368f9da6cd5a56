import { expect } from 'vitest'
import { flow } from './app.ts'

const fields = (body: string) => Object.fromEntries(new URLSearchParams(body))

flow('a fan posts two pictures, answers a comment, and has read every message', async ({ app }) => {
  const { page, server } = app
  await app.enterAsked()
  await app.tap('发现')
  await app.tap('发帖')
  const words = page.getByPlaceholder('说点什么...')
  await words.fill('海风把晚安吹到我这里了')
  await app.tap('添加图片')
  await app.answer(/使用以下权限/, '允许')
  for (const picture of ['lanlan-portrait.webp', 'youqing-pier.webp']) {
    await app.answer('选择图片', picture)
  }
  await app.answer('选择图片', '完成 2/9')

  // The server wants to know a phone number first.
  await app.tap('发送')
  await page.getByPlaceholder('请输入手机号').fill('13800000000')
  await app.tap('获取验证码')
  const message = await app.text(/验证码 \d{6}/).innerText()
  await page.getByPlaceholder('请输入6位数字验证码').fill(message.slice(-6))
  await app.tap('确认')

  await app.text('绑定成功').waitFor()
  await app.network('none')
  await app.tap('发送')
  await app.text(/^发帖失败:网络连接失败/).waitFor()
  await app.network('wifi')
  await app.tap('发送')
  await app.text('发帖成功').waitFor()

  const messages = app.button(/^消息/)
  expect(await messages.innerText()).toBe('25')
  await app.tap(messages)
  await app.tap(/^收到的评论/)
  await app.tap(app.button('回复').first())
  await page.getByPlaceholder('写回复:').fill('晚安呀')
  await page.getByPlaceholder('写回复:').press('Enter')
  await app.text('回复成功').waitFor()
  await app.tap('返回')
  await app.tap(/^收到的赞/)
  await page.getByText('赞了这条帖子').first().waitFor()
  await app.tap('返回')
  await app.tap('返回')
  await app.button('消息').waitFor()
  expect(await messages.innerText()).toBe('')

  const post = fields((await server.requests('/api/v1/u/post/publish')).at(-1)!.body)
  expect(post.text).toBe('海风把晚安吹到我这里了')
  for (const path of post.file_path.split(',')) {
    expect(await server.requests(`/objects/${path.replace(/^\//, '')}`)).toHaveLength(1)
  }
  const [answer] = await server.requests('/api/v1/u/post/comment_publish')
  expect(fields(answer.body)).toMatchObject({ content: '晚安呀' })
})

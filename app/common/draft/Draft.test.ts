import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { TopicApi } from '#business/api/community/TopicApi.ts'
import { WriteModel } from '#business/modules/community/model/WriteModel.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { LoginType } from '#login'
import { logIn, openPage, world } from '#sandbox/testing.ts'
import { Draft } from './Draft.ts'

beforeEach(() => world.reset({ all: true }))

test.for([
  ['post', '说点什么...', () => openPage('/topic/send')],
  [
    'comment',
    '写评论',
    async () => {
      const [post] = (await TopicApi.getTopicsMainList(1)).data!
      await openPage('/topic/detail', { post_id: String(post.id) })
    },
  ],
  [
    'feedback',
    '意见',
    async () => {
      await openPage('/mine_page/main')
      await page.getByRole('button', { name: '反馈意见' }).click()
    },
  ],
] as const)(
  'a half-written %s is its fan’s alone, and a guest’s goes with them into their account',
  async ([, hint, open]) => {
    const field = page.getByPlaceholder(hint)
    await logIn()
    await open()
    await logIn(LoginType.device)
    await field.fill('晚安，港湾')
    await logIn(LoginType.qq)
    await expect.element(field).toHaveValue('晚安，港湾')
    await logIn(LoginType.weChat)
    await expect.element(field).toHaveValue('')
    await field.fill('早安')
    RouteToPage.toMain()
    await expect.element(field).not.toBeInTheDocument()
    await logIn(LoginType.qq)
    await open()
    await expect.element(field).toHaveValue('晚安，港湾')
  },
)

test('what a guest writes waits behind what their account has half-written', async () => {
  const draft = new Draft('test', { text: '' })
  await logIn()
  draft.change({ text: '写了半小时的长文' })
  await logIn(LoginType.device)
  draft.change({ text: '怎么没了' })
  await logIn()
  expect(draft.content.text).toBe('写了半小时的长文')
  draft.forget()
  expect(draft.content.text).toBe('怎么没了')
  draft.change({ text: '' })
  await logIn(LoginType.device)
  draft.change({ text: '晚安' })
  await logIn()
  expect(draft.content.text).toBe('晚安')
})

test.for([
  ['its page ends', (draft: WriteModel) => draft.dispose()],
  ['the fan turns to another', (draft: WriteModel) => draft.turnTo('comment 2')],
] as const)('an empty comment hides none that couldn’t be sent, once %s', async ([, leave]) => {
  let answer = (_isSent: boolean) => {}
  const send = () => new Promise<boolean>((resolve) => (answer = resolve))
  const open = () => new WriteModel({ about: 'comment 1', send })
  const first = open()
  first.write('晚安，港湾')
  const sending = first.send()
  first.dispose()
  const second = open()
  second.write('晚')
  second.write('')
  answer(false)
  await sending
  leave(second)
  const third = open()
  expect(third.text).toBe('晚安，港湾')
  third.forget()
})

/*
 * Checks how Answer settles its loads, both on its own and as AnswerLayout draws it. The requests
 * are made up here, so each test decides what comes back and when.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { HttpResult } from '#common/http/HttpResult.ts'
import { Answer } from './Answer.ts'
import { AnswerLayout } from './AnswerLayout.tsx'

const found = (data: string) => new HttpResult({ data, success: true })
const refused = new HttpResult<string>({ code: 11003, errMsg: '' })

test('a page fails, is tried again, and then keeps its record whatever comes', async () => {
  const request = vi.fn(async () => refused)
  const answer = new Answer(request)
  const screen = await render(<AnswerLayout answer={answer}>{(name) => <h1>{name}</h1>}</AnswerLayout>)
  await expect.element(screen.getByRole('status')).toBeVisible()
  await answer.load()
  // Holds for one call only; after it the mock refuses again.
  request.mockResolvedValueOnce(found('海灯'))
  await screen.getByRole('button', { name: '重试' }).click()
  await expect.element(screen.getByRole('heading', { name: '海灯' })).toBeVisible()

  // Answer catches the rejection and makes an empty HttpResult of it, so refresh resolves to false
  // instead of throwing. The record stays, and the message comes on top.
  request.mockRejectedValueOnce(new Error('no harbour'))
  expect(await answer.refresh()).toBe(false)
  await expect.element(screen.getByText('服务器开小差了，请稍后重试')).toBeInTheDocument()
  await expect.element(screen.getByRole('heading', { name: '海灯' })).toBeVisible()
  expect(answer.hasFailed).toBe(true)
})

test('what the server says is gone tells so, not that the network failed', async () => {
  const gone = new HttpResult<string>({ code: 100002, errMsg: '这条内容已经不在了' })
  const answer = new Answer(async () => gone)
  await answer.load()
  const screen = await render(<AnswerLayout answer={answer}>{() => null}</AnswerLayout>)
  await expect.element(screen.getByRole('alert')).toHaveTextContent(`${gone.errMsg}重试`)
})

test('the newest load wins, whichever answers last', async () => {
  const answers: ((result: HttpResult<string>) => void)[] = []
  const answer = new Answer(() => new Promise<HttpResult<string>>((resolve) => answers.push(resolve)))
  // Each load calls its request before its first await, so both resolvers are in `answers` by now,
  // in the order of the loads.
  const loads = [answer.load(), answer.load()]
  answers[1](found('new'))
  await loads[1]
  // Load 1 finds #newest at 2 and returns before it touches data or isLoading.
  answers[0](found('old'))
  await loads[0]
  expect([answer.data, answer.isLoading]).toEqual(['new', false])
})

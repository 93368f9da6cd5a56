import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { type Life, NavigatorView, type OpenPage, PageNavigator, type RouteEntry } from '#platform'
import { PageDisplayObserver } from './PageDisplayObserver.ts'
import { RouteManager } from './RouteManager.ts'

const opened = vi.fn<OpenPage>((params) => JSON.stringify(params))
const route = (path: string, rest: Partial<RouteEntry> = {}) => ({
  path,
  load: async () => ({ open: opened }),
  ...rest,
})

const signs = vi.fn()
let navigator: PageNavigator
let routes: RouteManager

beforeEach(() => {
  navigator = new PageNavigator(signs)
  navigator.push(() => 'main', { name: '/home' })
  routes = new RouteManager(navigator)
  routes.initialize([
    route('/star_rank/detail'),
    route('/task_page/main'),
    route('starinfo/main'),
    route('video/detail', { onlyWithParams: true }),
  ])
})

afterEach(() => opened.mockClear())

test.each([
  // The link, whether something opened, its parameters, and what lies on top of the stack afterwards.
  ['https://any.host/star_rank/detail?id=12', true, { id: '12' }, null, true],
  ['/star_rank/detail?id=a%20b&id=3', true, { id: '3' }, null, true],
  ['starinfo/main?starId=1', true, { starId: '1' }, null, true],
  ['/starinfo/main?starId=1', false, null, '/home', false],
  ['/constructor?id=1', false, null, '/home', false],
  ['/task_page/main', true, {}, '/task_page/main', true],
  ['/unknown', true, null, '/home', false],
  ['video/detail', true, null, '/home', false],
  ['video/detail?position=1', false, null, '/home', false],
  ['/home', true, null, '/home', false],
  ['/?from=banner', true, null, '/home', false],
  ['http://[', false, null, '/home', false],
  ['', false, null, '/home', false],
])('the link %s', async (url, answer, params, top, canReturn) => {
  expect(routes.jumpByUrl(url)).toBe(answer)
  if (params === null) await new Promise((turn) => setTimeout(turn))
  else
    await vi.waitFor(() =>
      expect(opened).toHaveBeenCalledExactlyOnceWith(params, expect.anything(), navigator.top),
    )
  if (params === null) expect(opened).not.toHaveBeenCalled()
  expect(navigator.top?.name).toBe(top)
  expect(navigator.canPop).toBe(canReturn)
})

test('a link takes the place of the top page, but never of the last one', () => {
  routes.jumpByUrl('/task_page/main')
  routes.jumpByUrl('starinfo/main')
  expect(navigator.top?.name).toBe('starinfo/main')
  navigator.pop()
  expect(navigator.top?.name).toBe('/home')
})

test('a way to the main page leads back to the one that exists', () => {
  const page = routes.jumpWithParams('/task_page/main')
  expect(routes.jumpWithParams('/home')).toBe(navigator.find('/home'))
  expect([page?.isOpen, navigator.top?.name]).toEqual([false, '/home'])
})

test('links wait in their order for the main page', () => {
  routes.jumpByUrl('/first', { isDelay: true })
  routes.jumpByUrl('/second', { isDelay: true })
  expect([routes.popDelayUrl(), routes.popDelayUrl(), routes.popDelayUrl()]).toEqual([
    '/first',
    '/second',
    null,
  ])
})

test('a page whose script was fetched ahead comes as a whole', async () => {
  await routes.prepare('/task_page/main')
  routes.jump('/task_page/main')
  expect(opened).toHaveBeenCalledExactlyOnceWith({}, expect.anything(), navigator.top)
})

test('a page is not opened for a fan who has left before its script came', async () => {
  let arrive: (script: { open: OpenPage }) => void = () => {}
  const load = () => new Promise<{ open: OpenPage }>((resolve) => (arrive = resolve))
  routes.initialize([route('/task_page/main', { load })])
  routes.jumpWithParams('/task_page/main')
  navigator.pop()
  arrive({ open: opened })
  await new Promise((turn) => setTimeout(turn))
  expect(opened).not.toHaveBeenCalled()
})

test('a page whose script comes below another page opens when it is seen', async () => {
  let arrive: (script: { open: OpenPage }) => void = () => {}
  const load = () => new Promise<{ open: OpenPage }>((resolve) => (arrive = resolve))
  routes.initialize([route('/task_page/main', { load })])
  routes.jumpWithParams('/task_page/main')
  const above = navigator.push(() => 'above')
  arrive({ open: opened })
  await new Promise((turn) => setTimeout(turn))
  expect(opened).not.toHaveBeenCalled()
  above.close()
  await vi.waitFor(() => expect(opened).toHaveBeenCalledOnce())
})

test("a page that can't be shown says so, and can be tried again or left", async () => {
  const load = vi.fn(async () => ({ open: () => 'here' as const }))
  load.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const refuse: OpenPage = () => {
    throw new Error('no record')
  }
  routes.initialize([route('/mine_page/main', { load: async () => ({ open: refuse }) })])
  await render(<NavigatorView navigator={navigator} />)

  routes.open({ load }, {}, { statusBarStyle: 'light' })
  const retry = page.getByRole('alert').getByRole('button')
  await expect.element(retry).toBeVisible()
  expect(signs).toHaveBeenLastCalledWith('dark')
  await userEvent.click(retry)
  await expect.element(page.getByText('here')).toBeVisible()
  expect(signs).toHaveBeenLastCalledWith('light')

  routes.jumpWithParams('/mine_page/main')
  await userEvent.click(page.getByText('返回', { exact: true }))
  await expect.element(page.getByText('here')).toBeVisible()
})

function Broken(): never {
  throw new Error('broken')
}

test('a view that breaks takes its page away, not the app', async () => {
  const told = vi.fn((event: ErrorEvent) => event.preventDefault())
  addEventListener('error', told)
  routes.initialize([route('/mine_page/main', { load: async () => ({ open: () => <Broken /> }) })])
  await render(<NavigatorView navigator={navigator} />)
  routes.jump('/mine_page/main')
  await userEvent.click(page.getByText('返回', { exact: true }))
  await vi.waitFor(() => expect(navigator.top?.name).toBe('/home'))
  await expect.element(page.getByText('main')).toBeVisible()
  expect(told).toHaveBeenCalled()
  removeEventListener('error', told)
})

test('a page tells when it is shown and left, and when asked also when it is covered', () => {
  const told: string[] = []
  const observe = (covers: boolean) => (life: Life) => {
    PageDisplayObserver.observe(life, (state, detail) => told.push(`${state} ${detail}`), { covers })
    return null
  }
  for (const covers of [false, true]) {
    navigator.push(observe(covers))
    navigator.push(() => 'over it').close()
    navigator.pop()
  }
  expect(told).toEqual(['Show init', 'Hide dispose', 'Show init', 'Hide hide', 'Show show', 'Hide dispose'])
})

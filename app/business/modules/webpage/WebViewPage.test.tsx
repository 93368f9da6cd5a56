import '#common/ui/tokens.css'
import { StrictMode } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { NavigatorView, rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { world } from '#sandbox/testing.ts'
import { open } from './WebViewPage.tsx'

const frame = () => document.querySelector('iframe')!
const failure = page.getByText(K.load_failed_tips)

async function show(url: string) {
  rootNavigator.push((life, entry) => open({ url, title: '用户协议' }, life, entry), { clear: true })
  await render(
    <StrictMode>
      <NavigatorView navigator={rootNavigator} />
    </StrictMode>,
  )
}

const encode = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)))
const address = () => `${world.address}/agreement?name=澄悦星港~~~>>>`

test.each([
  ['plain', (base64: string) => base64],
  [
    'for links, unpadded',
    (base64: string) => base64.replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, ''),
  ],
  ['with its plus signs lost to a query', (base64: string) => base64.replaceAll('+', ' ')],
])('shows the page whose address comes in Base64, %s', async (_, write) => {
  await world.fault('/agreement', { body: 'text' })
  await show(write(encode(address())))
  await expect.element(page.getByRole('heading', { name: '用户协议' })).toBeVisible()
  await vi.waitFor(() => expect(frame().style.visibility).toBe(''))
  expect(decodeURI(frame().src)).toBe(address())
})

test('a page that fails can be tried again', async () => {
  await world.fault('/agreement', { status: 500 })
  await show(encode(address()))
  await expect.element(failure).toBeVisible()
  await vi.waitFor(() => expect(frame().src).not.toBe(''))
  expect(frame().style.visibility).toBe('hidden')

  await world.fault('/agreement', { body: 'text' })
  await page.getByRole('button', { name: K.retry }).click()
  await vi.waitFor(() => expect(frame().style.visibility).toBe(''))
  await expect.element(failure).not.toBeInTheDocument()
})

test('a page that is not there after ten seconds has failed', async () => {
  await world.hold('/agreement')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await show(encode(address()))
  await expect.element(page.getByText(K.loading)).toBeVisible()
  vi.advanceTimersByTime(9_999)
  await expect.element(page.getByText(K.loading)).toBeVisible()
  vi.advanceTimersByTime(1)
  await expect.element(failure).toBeVisible()
})

test.each(['', '%%%', encode('javascript:parent.document.title="run"')])('%o opens no page', async (url) => {
  await expect(show(url)).rejects.toThrow('no address that may be shown')
})

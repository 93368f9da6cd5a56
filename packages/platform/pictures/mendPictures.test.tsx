import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { mendPictures, RefreshController, RefreshList } from '#platform'
import { host, world } from '#sandbox/testing.ts'

const path = '/pictures/pier.svg'
const pier = '<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20"/>'
const told = (image: HTMLImageElement, type: 'error' | 'load') =>
  new Promise((resolve) => image.addEventListener(type, resolve, { once: true }))

mendPictures()

// As in WebKit: told the address that it already has, a lost picture asks nobody.
vi.spyOn(HTMLImageElement.prototype, 'src', 'set').mockImplementation(function (this: Element, address) {
  if (this.getAttribute('src') !== address) this.setAttribute('src', address)
})

beforeEach(async () => {
  await world.reset()
  await world.fault(path, { status: 404 })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
})

async function losePicture(): Promise<HTMLImageElement> {
  const image = new Image()
  // The browser still holds what came in another test.
  image.src = `${world.address}${path}?${crypto.randomUUID()}`
  document.body.append(image)
  await told(image, 'error')
  return image
}

test('a picture that stays away is asked for ever more seldom, until it leaves the page', async () => {
  const image = await losePicture()
  for (const [tries, wait] of [2000, 4000, 8000].entries()) {
    vi.advanceTimersByTime(wait - 1)
    expect(await world.requests(path)).toHaveLength(tries + 1)
    vi.advanceTimersByTime(1)
    // `expect.poll` would let time pass, and the next try come too early.
    while (vi.getTimerCount() === 0) await new Promise(requestAnimationFrame)
  }
  image.remove()
  vi.advanceTimersByTime(16_000)
  expect(vi.getTimerCount()).toBe(0)
  expect(await world.requests(path)).toHaveLength(4)
})

const list = new RefreshController()

function loseNetwork(): void {
  host.network.set('none')
  host.network.set('wifi')
}

test.for([
  ['the network is back', loseNetwork],
  ['the fan is back', () => host.cover(async () => {})],
  ['a list is pulled', () => list.refresh()],
] as const)('a lost picture comes at once when %s', async ([, happen]) => {
  await render(<RefreshList controller={list} onRefresh={async () => {}} />)
  const image = await losePicture()
  await world.fault(path, { body: pier, type: 'image/svg+xml' })
  const coming = told(image, 'load')
  void happen()
  await coming
  image.remove()
})

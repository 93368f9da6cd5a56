/*
 * Draws a navigator's stack in a real browser and checks what a user would meet: which screens are
 * there, where they stand, what has the focus and what a tap presses. Most tests render an empty
 * navigator with show, change its stack by calls, and wait for the screens to follow, as drawing
 * and movement come later than the call. The screens are read from the document by their
 * data-place, the lowest first. The last test tries a life alone, without drawing.
 */
import { type ReactNode, useState } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ChangeNotifier } from '../state/ChangeNotifier.ts'
import { changed, useRecord } from '../state/changed.ts'
import { useNotifier } from '../state/useNotifier.ts'
import { reach } from './EchoTaps.ts'
import { Life } from './Life.ts'
import { NavigatorView } from './NavigatorView.tsx'
import { PageNavigator } from './PageNavigator.ts'

async function show(navigator = new PageNavigator()) {
  await render(<NavigatorView navigator={navigator} />)
  return navigator
}

function Counter() {
  const [count, setCount] = useState(0)
  return (
    <button type="button" onClick={() => setCount(count + 1)}>
      {count} taps
    </button>
  )
}

const screens = () => [...document.querySelectorAll<HTMLElement>('[data-place]')]
const texts = () => screens().map((screen) => screen.textContent)
/** Where a screen stands, in parts of its width. */
const shift = (screen: HTMLElement) => Math.round((screen.getBoundingClientRect().left / innerWidth) * 100)
/**
 * Places are measured only after this, since a screen on its way has a shift that changes with
 * each frame.
 */
const atRest = () => vi.waitFor(() => expect(document.getAnimations()).toHaveLength(0))

test('a covered page keeps its timer, its scroll place and its focus', async () => {
  const navigator = new PageNavigator()
  let ticks = 0
  navigator.push((life) => {
    const timer = setInterval(() => ticks++, 10)
    life.onEnd(() => clearInterval(timer))
    return (
      <div data-testid="list" style={{ height: '100%', overflow: 'auto' }}>
        <div style={{ height: 3000 }} />
        <button type="button" onClick={() => navigator.push(() => <p>detail</p>)}>
          open
        </button>
      </div>
    )
  })
  await show(navigator)
  const list = page.getByTestId('list').element()
  // The button lies below 3000 pixels of nothing, so the click first has to scroll the list to it;
  // that gives the scroll place which must last.
  await userEvent.click(page.getByRole('button', { name: 'open' }))
  const scrolled = list.scrollTop
  expect(scrolled).toBeGreaterThan(1000)
  await vi.waitFor(() => expect(getComputedStyle(screens()[0]).contentVisibility).toBe('hidden'))
  expect(screens().map((screen) => screen.inert)).toEqual([true, false])
  // Ticks still have to rise while the page is hidden: being covered doesn't end a life, so the
  // timer isn't cleared.
  const before = ticks
  await vi.waitFor(() => expect(ticks).toBeGreaterThan(before))

  navigator.back()
  await vi.waitFor(() => expect(texts()).toEqual(['open']))
  expect(list.scrollTop).toBe(scrolled)
  expect(document.activeElement?.textContent).toBe('open')
})

test('the opener gets the focus back also where its page comes in place of a waiting dialog', async () => {
  const navigator = await show()
  const ask = () => navigator.dialog(() => <h2>wait</h2>)
  navigator.push(() => (
    <button type="button" onClick={ask}>
      open
    </button>
  ))
  await userEvent.click(page.getByRole('button'))
  await expect.element(page.getByRole('dialog', { name: 'wait' })).toHaveFocus()
  // The page comes with no wait after the dialog has gone, so the opener remembered for the first
  // page must not be used up or lost in between.
  navigator.pop()
  navigator.push(() => 'detail')
  await expect.element(page.getByRole('group')).toHaveFocus()
  navigator.back()
  await expect.element(page.getByRole('button')).toHaveFocus()
})

test('pages glide, and a burst during the way leaves each page once', async () => {
  const navigator = await show()
  navigator.push(() => 'a')
  await atRest()
  navigator.push(() => 'b')
  await vi.waitFor(() => expect(screens()).toHaveLength(2))
  await vi.waitFor(() => expect(shift(screens()[1])).toBeLessThan(90))
  expect(shift(screens()[1])).toBeGreaterThan(0)
  expect(shift(screens()[0])).toBeLessThan(0)

  // From a and b, the first round leaves c2 on top, the second puts d2 in its place, and the third
  // adds e2, which the pop below takes away again: a, b, d2. Waiting one frame at a time lets the
  // next change come while screens still move.
  for (const name of ['c', 'd', 'e']) {
    navigator.push(() => name)
    await new Promise(requestAnimationFrame)
    navigator.pop()
    navigator.push(() => `${name}2`, { replace: name === 'd' })
    await new Promise(requestAnimationFrame)
  }
  navigator.pop()
  await vi.waitFor(() => expect(texts()).toEqual(['a', 'b', 'd2']))
  await atRest()
  // A covered page rests a quarter of its width to the left, however many lie above it.
  expect(screens().map(shift)).toEqual([-25, -25, 0])
  navigator.popToFirst()
  await vi.waitFor(() => expect(texts()).toEqual(['a']))
  await atRest()
  expect(screens().map(shift)).toEqual([0])
})

test('a new page without a way back fades in over what it clears', async () => {
  const navigator = await show()
  navigator.push(() => 'launch')
  await atRest()
  navigator.push(() => 'main', { clear: true })
  // What is cleared stays drawn until the new page has come to rest, so for a while both are
  // there.
  await vi.waitFor(() => expect(texts()).toEqual(['launch', 'main']))
  await vi.waitFor(() => expect(texts()).toEqual(['main']))
  expect(screens().map(shift)).toEqual([0])
})

test('a tap beside a dialog closes it where it may, a tap on it never', async () => {
  const navigator = await show()
  navigator.push(() => 'page')
  const ask = vi.fn(() => 'stay' as const)
  const card = () => <p style={{ width: 100, height: 100 }}>card</p>
  const beside = { position: { x: 20, y: 20 } }
  const screen = page.getByRole('dialog')

  navigator.dialog(card, { barrierDismissible: false, onLeave: ask })
  await userEvent.click(page.getByText('card'))
  await userEvent.click(screen, beside)
  expect(ask).not.toHaveBeenCalled()
  navigator.pop()

  navigator.sheet(card, { onLeave: ask })
  await userEvent.click(page.getByText('card').last())
  expect(ask).not.toHaveBeenCalled()
  await userEvent.click(screen, beside)
  expect(ask).toHaveBeenCalledOnce()
  expect(navigator.top?.kind).toBe('sheet')
  navigator.pop()

  const last = navigator.dialog(card)
  // This is 40 pixels from the last tap beside, more than the 24 that count as near. At the same
  // spot it could pass for an echo, as another entry now lies on top.
  await userEvent.click(screen, { position: { x: 20, y: 60 } })
  expect(last.isOpen).toBe(false)
  await vi.waitFor(() => expect(texts()).toEqual(['page']))
})

const whole = { position: 'fixed', inset: 0, width: '100%', height: '100%' } as const

/** Goes away at a tap, from above a button that pays. */
function Banner({ pay }: { pay: () => void }) {
  const [isOpen, setOpen] = useState(true)
  return (
    <>
      <button type="button" style={whole} onClick={pay} />
      {isOpen && <button type="button" style={whole} onClick={() => setOpen(false)} />}
    </>
  )
}

/** Is left at a tap, and kept for later, above a button that pays. */
function Tab({ pay }: { pay: () => void }) {
  // The tapped button stays in the document, unlike the banner's, so it must be known as gone by
  // its visibility.
  const [isLeft, setLeft] = useState(false)
  return (
    <>
      <button type="button" style={whole} onClick={pay} />
      <div style={{ contentVisibility: isLeft ? 'hidden' : 'visible' }}>
        <button type="button" style={whole} onClick={() => setLeft(true)} />
      </div>
    </>
  )
}

/** Says in one way or the other that it is pressed; the next tap undoes that. */
function Heart({ undo, says }: { undo: () => void; says: 'aria-label' | 'aria-pressed' }) {
  // The same button stays under the finger, and only what it says tells that it has turned: with
  // aria-label from 'false null' to 'true null', with aria-pressed from 'null false' to 'null
  // true'.
  const [isLiked, setLiked] = useState(false)
  return (
    <button
      type="button"
      style={whole}
      {...{ [says]: `${isLiked}` }}
      onClick={isLiked ? undo : () => setLiked(true)}
    />
  )
}

test.each<[string, (navigator: PageNavigator, pay: () => void) => ReactNode]>([
  [
    'opens something',
    (navigator, pay) => {
      const ask = () =>
        navigator.dialog(() => <button type="button" style={{ width: 300, height: 300 }} onClick={pay} />)
      return <button type="button" style={whole} onClick={ask} />
    },
  ],
  ['goes away', (_, pay) => <Banner pay={pay} />],
  ['is hidden', (_, pay) => <Tab pay={pay} />],
  ['gets another name', (_, undo) => <Heart undo={undo} says="aria-label" />],
  ['stays pressed', (_, undo) => <Heart undo={undo} says="aria-pressed" />],
])('a double tap on what %s presses nothing else', async (_, draw) => {
  // Long enough that a slow run can't push the later taps out of reach.
  reach.time = 60_000
  onTestFinished(() => {
    reach.time = 0
  })
  const navigator = await show()
  const pay = vi.fn()
  navigator.push(() => draw(navigator, pay))
  await atRest()
  const [x, y] = [innerWidth / 2, innerHeight / 2]
  const tap = () => {
    // A detail of 0 would pass for a press by key, which is never an echo.
    const click = new MouseEvent('click', { clientX: x, clientY: y, detail: 1, bubbles: true })
    document.elementFromPoint(x, y)?.dispatchEvent(click)
    return new Promise(requestAnimationFrame)
  }
  // The first tap does its work and the second is its echo. The third is still compared with what
  // the first one met, because an echo renews only the place and the time.
  for (let taps = 0; taps < 3; taps++) await tap()
  expect(pay).not.toHaveBeenCalled()
  // No time between taps is below 0, so none is near any more. That the same tap now presses shows
  // that the button lay under the finger all along.
  reach.time = 0
  await tap()
  expect(pay).toHaveBeenCalledOnce()
})

test('pages below a dialog keep their state, and what is shown above stays above', async () => {
  const navigator = await show()
  navigator.push(() => <Counter />)
  await userEvent.click(page.getByRole('button'))
  const hide = navigator.showAbove(() => <p>banner</p>)
  navigator.dialog(() => 'dialog').close()
  await expect.element(page.getByText('1 taps')).toBeVisible()
  const banner = page.getByText('banner').element()
  const { left, top } = banner.getBoundingClientRect()
  expect(document.elementFromPoint(left + 1, top + 1)).toBe(banner)
  hide()
  await expect.element(page.getByText('banner')).not.toBeInTheDocument()
})

class Tide extends ChangeNotifier {}

function Level({ at, tide, onDraw }: { at: number; tide: Tide; onDraw: (at: number) => void }) {
  // Listens in both ways, to the notifier and to the record, so either kind of change would draw a
  // page that isn't held back.
  useRecord(useNotifier(tide))
  onDraw(at)
  return <p>{`level ${tide.version}`}</p>
}

test('what changes behind a covered page is drawn once, when it is seen again', async () => {
  const tide = new Tide()
  const drawn = vi.fn()
  const navigator = await show()
  for (let at = 0; at < 40; at++) navigator.push(() => <Level at={at} tide={tide} onDraw={drawn} />)
  await expect.element(page.getByText('level 0').last()).toBeVisible()
  drawn.mockClear()
  for (let times = 0; times < 3; times++) {
    tide.notifyListeners()
    changed(tide)
  }
  await expect.element(page.getByText('level 3')).toBeVisible()
  // The set leaves aside how often the top page was drawn and shows only who was: number 39, the
  // last of 40. After the pop, 38 alone catches up.
  expect(new Set(drawn.mock.calls.flat())).toEqual(new Set([39]))

  drawn.mockClear()
  navigator.pop()
  await vi.waitFor(() => expect(texts().at(-1)).toBe('level 3'))
  expect(new Set(drawn.mock.calls.flat())).toEqual(new Set([38]))
})

test('a part of a page ends with it, and is covered with it or by itself', () => {
  const life = new Life()
  const part = life.part()
  const told: string[] = []
  part.onCover(() => told.push('covered'))
  part.onUncover(() => told.push('seen'))
  part.onEnd(() => told.push('ended'))
  // This tells 'covered'. The part's own cover then changes nothing, and uncovering the life is
  // silent while the part is still covered by itself; only its own uncovering tells 'seen'. The
  // end tells no second 'seen', though the part was covered.
  life.setCovered(true)
  part.setCovered(true)
  life.setCovered(false)
  part.setCovered(false)
  part.setCovered(true)
  life.end()
  expect(told).toEqual(['covered', 'seen', 'covered', 'ended'])
})

/*
 * Tests the title bar together with the parts of the platform it relies on: leaving a page,
 * colouring the status bar, sharing the width with an action and making room for the keyboard. The
 * navigator and the simulated host are shared by the tests, so those that push pages begin with
 * `clear`, and the keyboard is put back to 0 at the end.
 */
import '../tokens.css'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { NavigatorView, rootNavigator, showFieldsAboveKeyboard, useStatusBarStyle } from '#platform'
import { host } from '#sandbox/testing.ts'
import { PageTitle, PageTitleWithAction } from './PageTitle.tsx'

/**
 * A locator looks the button up anew at each use, so this one serves whatever page is drawn.
 */
const arrow = page.getByRole('button', { name: '返回' })

test('the arrow leads back like the phone does: a page may want to stay', async () => {
  // Both callbacks write here, which makes their order checkable as well as their number.
  const told: string[] = []
  let answer: 'leave' | 'stay' = 'stay'
  const ask = () => {
    told.push('leave?')
    return answer
  }
  rootNavigator.push(() => 'below', { clear: true })
  const form = rootNavigator.push(
    () => (
      <PageTitle
        title="编辑收货地址"
        onBack={() => {
          told.push('arrow')
          // A failing onBack must not keep the fan on the page: BackButton runs it through
          // SafeNotify and then goes back all the same. The 'leave?' after each 'arrow' in the
          // list proves it.
          throw new Error('no row')
        }}
      />
    ),
    { onLeave: ask },
  )
  await render(<NavigatorView navigator={rootNavigator} />)
  await arrow.click()
  // The page was asked and chose to stay, so the tap changed nothing.
  expect(form.isOpen).toBe(true)
  answer = 'leave'
  await arrow.click()
  expect(form.isOpen).toBe(false)
  expect(told).toEqual(['arrow', 'leave?', 'arrow', 'leave?'])
})

/**
 * Draws nothing and only asks for light status bar content, so a change of style can come from no
 * other part of it.
 */
function Violet() {
  useStatusBarStyle('light')
  return null
}

test('a page colours the status bar only while it is on top', async () => {
  const colour = () => host.statusBarStyle.value
  await render(<NavigatorView navigator={rootNavigator} />)
  rootNavigator.push(() => <Violet />, { clear: true })
  await vi.waitFor(() => expect(colour()).toBe('light'))
  // Drawn for the first time with a white page over it already.
  rootNavigator.push(() => <Violet />)
  // Pushed without waiting in between, so the page below gets no drawing of its own first. Its
  // wish for 'light' must not win over the page on top.
  const white = rootNavigator.push(() => <PageTitle title="订单详情" />)
  await expect.element(page.getByRole('heading', { name: '订单详情' })).toBeVisible()
  expect(colour()).toBe('dark')
  white.close()
  // Read straight after closing, so the style has to be back without waiting for another drawing.
  expect(colour()).toBe('light')
})

// Two widths matter here: the arrow's 44 on the left and the action's 80 on the right. A short
// title is centred at 320 / 2 = 160; a long one fills what lies between, from 44 on and 320 - 44 -
// 80 = 196 wide.
test('a title stands in the middle, and gives way to a wide action before it is cut', async () => {
  const box = (element: Element) => element.getBoundingClientRect()
  const show = (title: string) => (
    <div style={{ width: 320, height: 200 }}>
      <PageTitleWithAction title={title} action={<i style={{ width: 80 }}>保存</i>} />
    </div>
  )
  const { container, rerender } = await render(show('修改昵称'))
  const title = () => box(container.querySelector('h1')!)
  // With 0 digits the centre may be off by less than half a pixel.
  expect(title().left + title().width / 2 - box(container).left).toBeCloseTo(160, 0)
  await rerender(show('一个怎么也放不进标题栏里的长长长长的标题'))
  expect(title().left - box(container).left).toBe(44)
  expect(title().width).toBe(320 - 44 - 80)
})

test('the keyboard hides neither the last field in use nor what stands at the foot', async () => {
  const stop = showFieldsAboveKeyboard()
  const { container } = await render(
    <div style={{ height: 600 }}>
      <PageTitle title="编辑收货地址" button={<button type="button">保存</button>}>
        <div style={{ height: 500 }} />
        <input aria-label="详细地址" />
      </PageTitle>
    </div>,
  )
  const field = container.querySelector('input')!
  // The field must have the focus before the keyboard rises, since it is the field in use that has
  // to stay in view.
  field.focus()
  host.keyboardHeight.set(270)
  const foot = container.querySelector('footer')!.getBoundingClientRect()
  // The foot moves up by the keyboard's height, to 330 of 600. The spacer of 500 would leave the
  // field below that, so it has to be scrolled up as well.
  expect(foot.bottom - container.getBoundingClientRect().top).toBe(600 - 270)
  expect(field.getBoundingClientRect().bottom).toBeLessThanOrEqual(foot.top)
  host.keyboardHeight.set(0)
  stop()
})

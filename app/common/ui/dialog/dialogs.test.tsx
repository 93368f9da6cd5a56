/*
 * Exercises the dialogs through the real navigator in a browser: a test opens one, leaves it by a
 * button, a system back or a cleared stack, then checks the handle's `isOpen` and `closed`. The
 * navigator is one shared object, so a fresh page is pushed before each test. Some tests replace
 * the timers or the date, to reach delays and the one-minute hold without waiting.
 */
import '../tokens.css'
import { StrictMode } from 'react'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { NavigatorView, rootNavigator } from '#platform'
import { ActionSheet } from './ActionSheet.tsx'
import { ShowDialogWithClose } from './card/ShowDialogWithClose.tsx'
import { ShowDialogWithCustomConfirm } from './card/ShowDialogWithCustomConfirm.tsx'
import { LoadingWidget } from './LoadingWidget.tsx'
import { AskDialog } from './question/AskDialog.tsx'
import { CustomDialogPro } from './question/CustomDialogPro.tsx'

/**
 * `exact` matters: without it "确认" would also match a longer name that contains it.
 */
const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
const box = (text: string) => page.getByText(text, { exact: true }).element().getBoundingClientRect()

beforeEach(async () => {
  // `clear` starts the stack anew, so that a dialog left open by an earlier test is not on top in
  // this one.
  rootNavigator.push(() => <p>the page</p>, { clear: true })
  await render(
    <StrictMode>
      <NavigatorView navigator={rootNavigator} />
    </StrictMode>,
  )
})

describe('CustomDialogPro', () => {
  test('its callbacks close it with their answer; it stays open until then', async () => {
    // This callback deliberately does not close, which shows that without `closeAfterClick` the
    // dialog waits for a callback to do it.
    const positiveBtn = { text: '确认', onClickBtn: vi.fn() }
    const dialog = CustomDialogPro.show({
      content: '移除当前来电秀？',
      positiveBtn,
      negativeBtn: { text: '取消', onClickBtn: (opened) => opened.close(false) },
    })
    await tap('确认')
    expect(positiveBtn.onClickBtn).toHaveBeenCalledWith(dialog)
    expect(dialog.isOpen).toBe(true)
    await tap('取消')
    expect(await dialog.closed).toBe(false)
  })

  test.each(['好的', '关闭'])('with closeAfterClick it is gone before "%s" calls back', async (name) => {
    const openAtCall: boolean[] = []
    // `dialog` is declared below, which is fine because this runs on a tap, after `show` has
    // returned. The one entry expected in the list also proves that a tap calls back once.
    const onClick = () => openAtCall.push(dialog.isOpen)
    const dialog = CustomDialogPro.show({
      content: '解锁成功',
      positiveBtn: { text: '好的', onClickBtn: onClick },
      withCloseBtn: true,
      onClickCloseBtn: onClick,
      closeAfterClick: true,
    })
    await tap(name)
    expect(openAtCall).toEqual([false])
  })

  test('one button takes the whole row; the card stays in the middle above its close button', async () => {
    CustomDialogPro.show({ content: '能量不足', positiveBtn: { text: '去领取' }, withCloseBtn: true })
    await expect.element(page.getByText('去领取')).toBeVisible()
    // Retried until the layout has settled. In a window 390 wide the card measures 390 - 70 = 320
    // and its single button 320 - 40 = 280. With 0 digits, the two centres may differ by less than
    // half a pixel.
    await vi.waitFor(() => {
      const card = page.getByText('能量不足').element().parentElement!.getBoundingClientRect()
      expect(card.width).toBe(innerWidth - 70)
      expect(card.top + card.height / 2).toBeCloseTo(innerHeight / 2, 0)
      expect(box('去领取').width).toBe(card.width - 40)
    })
  })
})

describe('ShowDialogWithClose', () => {
  test.each([true, false])('a system back closes it: %s', async (isCanNavigationBack) => {
    const onCloseDialog = vi.fn()
    const dialog = ShowDialogWithClose.show({ childWidget: 'card', isCanNavigationBack, onCloseDialog })
    // This goes through `onLeave`, which answers 'stay' before it reaches the callback when going
    // back is not allowed; hence zero calls in that case.
    rootNavigator.back()
    expect(dialog.isOpen).toBe(!isCanNavigationBack)
    expect(onCloseDialog).toHaveBeenCalledTimes(isCanNavigationBack ? 1 : 0)
  })

  test('a callback that fails does not keep it open', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {})
    const onCloseDialog = () => {
      throw new Error('no harbour')
    }
    const dialog = ShowDialogWithClose.show({ childWidget: 'card', onCloseDialog })
    rootNavigator.back()
    expect(dialog.isOpen).toBe(false)
    // `SafeNotify` catches the error and logs it as text, so `onLeave` still gets to return
    // 'leave'.
    expect(error).toHaveBeenCalledWith(expect.stringContaining('no harbour'))
    error.mockRestore()
  })

  test('the close button closes it, then calls back once', async () => {
    const onCloseDialog = vi.fn(() => expect(dialog.isOpen).toBe(false))
    const dialog = ShowDialogWithClose.show({ childWidget: 'card', onCloseDialog })
    await tap('关闭')
    // Once, not twice: closing by the button must not run the callback in `onLeave` as well.
    expect(onCloseDialog).toHaveBeenCalledOnce()
  })
})

test.each([
  ['the confirming button', () => tap('确认'), true],
  ['the close button', () => tap('关闭'), false],
  ['a system back', () => rootNavigator.back(), false],
  ['the pages being cleared away', () => rootNavigator.popToFirst(), false],
])('ShowDialogWithCustomConfirm: %s answers', async (_, leave, answer) => {
  // Not awaited yet, because the promise settles when the dialog has left, which the next line
  // brings about.
  const asked = ShowDialogWithCustomConfirm.show({ text: '确认提交吗？', confirmStyle: '确认' })
  await leave()
  expect(await asked).toBe(answer)
})

describe('LoadingWidget', () => {
  test('closes its own dialog, wherever it stands', async () => {
    const loading = new LoadingWidget()
    // Before any `show` there is no dialog to close, and the call must pass quietly.
    loading.close()
    loading.show()
    await expect.element(page.getByText('正在处理中...')).toBeVisible()
    const above = rootNavigator.push(() => 'above')
    // The loading dialog now lies under another page. It is closed by its own handle; popping the
    // top entry instead would take away `above`.
    loading.close()
    expect(above.isOpen).toBe(true)
    expect(loading.isShowing).toBe(false)
    // A second close must not touch the stack, so the `pop` that follows removes `above` and
    // leaves the page on top.
    loading.close()
    rootNavigator.pop()
    expect(rootNavigator.top?.kind).toBe('page')
  })

  test('one that comes later covers no question that came before it', () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
    const loading = new LoadingWidget({ after: 20 })
    loading.show()
    // Opened within the 20 ms. When the timer fires, the top is neither the page that asked nor
    // any other page, so the loading dialog does not come.
    const question = rootNavigator.dialog(() => '登录')
    vi.advanceTimersByTime(20)
    expect([loading.isShowing, rootNavigator.top]).toEqual([false, question])
  })

  test('one that comes later opens over no other page', () => {
    const asker = rootNavigator.push(() => 'a page')
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
    const loading = new LoadingWidget({ after: 20 })
    loading.show()
    // The page that asked is gone when the timer fires. The one below it is a page too, but must
    // not be covered for work it never asked for.
    asker.close()
    vi.advanceTimersByTime(20)
    expect(loading.isShowing).toBe(false)
  })

  test('stands there during some work, and not after it has failed', async () => {
    const loading = new LoadingWidget()
    let fail = (_: Error) => {}
    const work = new Promise((_, reject) => {
      fail = reject
    })
    const ended = loading.during(work).catch((error: Error) => error.message)
    // True without waiting, since `during` calls `show` before its first `await`.
    expect(loading.isShowing).toBe(true)
    fail(new Error('no harbour'))
    expect([await ended, loading.isShowing]).toEqual(['no harbour', false])
  })

  test('only a fan who may cancel gets away from it, and others after a minute', async () => {
    const blocking = new LoadingWidget({ text: '保存中' })
    blocking.show()
    rootNavigator.back()
    expect(blocking.isShowing).toBe(true)
    // Only the date is replaced. The dialog's first appearance now lies at least 60,000 ms back,
    // which is `longestHold`, so `onLeave` lets go.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 })
    // The second round shows that the minute is not counted anew: leaving keeps the first time,
    // and only `close` forgets it.
    for (let times = 0; times < 2; times++) {
      rootNavigator.back()
      expect(blocking.isShowing).toBe(false)
      blocking.show()
    }
    vi.useRealTimers()
    blocking.close()

    const onCancel = vi.fn()
    // With `onCancel` the age of the dialog does not matter, so a back right after `show` is
    // enough.
    const loading = new LoadingWidget({ onCancel })
    loading.show()
    rootNavigator.back()
    expect(loading.isShowing).toBe(false)
    expect(onCancel).toHaveBeenCalledOnce()
  })
})

test.each([
  { way: 'the button', leave: () => tap('立即解锁'), answer: true },
  { way: 'the cross', leave: () => tap('关闭'), answer: false },
  { way: 'a system back', leave: () => rootNavigator.back(), answer: null },
])('a question left by $way answers $answer', async ({ leave, answer }) => {
  const dialog = AskDialog.show({ content: '消耗20澄悦能量解锁？', button: '立即解锁' })
  await leave()
  expect(await dialog.closed).toBe(answer)
})

describe('ActionSheet', () => {
  const actions = [
    { text: '设为锁屏壁纸', value: 'lock' },
    { text: '设为桌面壁纸', value: 'desktop' },
  ]

  test('only the first choice counts, and the sheet stays until what it started has ended', async () => {
    const chosen: (string | null)[] = []
    let end = () => {}
    const sheet = ActionSheet.show({
      actions,
      onChoose: (value) => {
        chosen.push(value)
        // Stays pending until `end()`, so the sheet is still there to take the next two taps,
        // which must then be ignored.
        return new Promise<void>((over) => {
          end = over
        })
      },
    })
    await tap('设为桌面壁纸')
    await tap('设为锁屏壁纸')
    await tap('取消')
    expect(chosen).toEqual(['desktop'])
    expect(sheet.isOpen).toBe(true)
    end()
    expect(await sheet.closed).toBe('desktop')
  })

  test('what fails after a choice does not keep the sheet open', async () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {})
    // Cancelling also goes through `onChoose`, with null. Its rejection is caught and logged, and
    // the sheet still closes with the value chosen.
    const sheet = ActionSheet.show({ actions, onChoose: () => Promise.reject(new Error('no harbour')) })
    await tap('取消')
    expect(await sheet.closed).toBe(null)
    expect(error).toHaveBeenCalledWith(expect.stringContaining('no harbour'))
    error.mockRestore()
  })
})

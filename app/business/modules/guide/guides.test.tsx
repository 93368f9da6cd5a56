import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { GuidePosMgr } from '#common/guide/GuidePosMgr.ts'
import { preferences, rootNavigator, ScrollController } from '#platform'
import { host, openPage, reported } from '#sandbox/testing.ts'
import { BottomTabBarGuide } from './BottomTabBarGuide.tsx'
import { GuideManager } from './GuideManager.ts'
import { VideoSlideGuide } from './VideoSlideGuide.tsx'
import { WelfareGetGuide } from './WelfareGetGuide.tsx'
import { ZestyEnergyGuide } from './ZestyEnergyGuide.tsx'

const completed = () => preferences.get('_key_guide_type') ?? 0
/** What the usage rows have told since the last call: which guide, and what happened. */
function rows(): [type: unknown, action: unknown][] {
  const sent = reported('lumaroo_new_user_guide')
  host.traffic.length = 0
  return sent.map(({ guide_type, action }) => [guide_type, action])
}

beforeEach(() => {
  preferences.remove('_key_guide_type')
  host.traffic.length = 0
})

/** The home tab's own bubble would come in between. */
async function openMainPage(): Promise<void> {
  preferences.set('_key_guide_type', 8)
  await openPage('/home')
  host.traffic.length = 0
}

test('a guide shows until the fan has done with it, also after a restart', async () => {
  const guide = new VideoSlideGuide()
  await Promise.all([guide.show({ source: 7 }), guide.show({ source: 7 })])
  guide.hide()
  expect([rows(), completed()]).toEqual([[[7, 1]], 0])
  await guide.dismiss()
  await guide.show({ source: 6 })
  await Promise.all([guide.dismiss(), guide.dismiss()])
  expect([rows(), completed()]).toEqual([
    [
      [6, 1],
      [6, 6],
    ],
    2,
  ])
  await new VideoSlideGuide().show({ source: 7 })
  expect(rows()).toEqual([])
})

test('the welfare bubble comes four seconds after its tab', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const guide = new WelfareGetGuide()
  void guide.show({ source: 1 })
  await vi.advanceTimersByTimeAsync(3990)
  expect(guide.isShowing).toBe(false)
  await vi.advanceTimersByTimeAsync(10)
  expect([guide.isShowing, rows()]).toEqual([true, [[1, 1]]])
})

test('who has read the home list is led to the discover tab, and another time to the custom tab', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const list = new ScrollController()
  const element = { scrollTop: 900 } as HTMLElement
  list.current = element
  const scrollTo = async (offset: number) => {
    element.scrollTop = offset
    list.notifyListeners()
    await vi.advanceTimersByTimeAsync(0)
  }
  const guide = new BottomTabBarGuide()
  guide.setAnchorScrollController(list)

  guide.onScrollMaxBottom()
  await guide.onTabChanged(1)
  await scrollTo(850)
  expect(guide.isShowing).toBe(false)
  await scrollTo(849)
  expect(rows()).toEqual([[2, 1]])
  await vi.advanceTimersByTimeAsync(6000)
  await guide.onTabChanged(2)
  expect([guide.isShowing, rows(), completed()]).toEqual([true, [], 0])
  await guide.onTabChanged(0)
  await vi.advanceTimersByTimeAsync(0)
  expect([guide.isShowing, rows(), completed()]).toEqual([false, [[2, 2]], 16])

  await scrollTo(900)
  guide.onScrollMaxBottom()
  await vi.advanceTimersByTimeAsync(4000)
  guide.onScrollMaxBottom()
  await vi.advanceTimersByTimeAsync(1000)
  expect(rows()).toEqual([[3, 1]])
  await guide.dismiss()
  expect(completed()).toBe(48)
  guide.onScrollMaxBottom()
  await vi.advanceTimersByTimeAsync(5000)
  await guide.onTabChanged(2)
  expect([guide.isShowing, rows()]).toEqual([false, []])

  preferences.remove('_key_guide_type')
  guide.onScrollMaxBottom()
  guide.release(list)
  await vi.advanceTimersByTimeAsync(5000)
  expect(guide.isShowing).toBe(false)
})

test('a tab that was found by itself needs no hint, but the second comes only after the first', async () => {
  const guide = new BottomTabBarGuide()
  await guide.onTabChanged(2)
  expect([rows(), completed()]).toEqual([[], 0])
  await guide.onTabChanged(0)
  await guide.onTabChanged(2)
  expect(rows()).toEqual([
    [2, 2],
    [3, 2],
  ])
  await vi.waitFor(() => expect(completed()).toBe(48))
})

test('the hints stand on their tabs, and each closes for itself', async () => {
  await openMainPage()
  const guide = GuideManager.getInstance().getGuide(BottomTabBarGuide)
  for (const [type, x, text] of [
    [16, -30, '这里有超多你idol的精彩视频哦~'],
    [32, -117, '明星闹铃、明星壁纸在这里哦~'],
  ] as const) {
    await guide.show()
    const bubble = page.getByRole('button', { name: text })
    await expect.element(bubble).toBeVisible()
    const tab = GuidePosMgr.getOffset(type)
    await vi.waitFor(() => {
      const { left, bottom } = bubble.element().parentElement!.parentElement!.getBoundingClientRect()
      expect([left - tab.x, bottom - tab.y]).toEqual([expect.closeTo(x, 0), expect.closeTo(0, 0)])
    })
    await page.getByRole('button', { name: '关闭提示' }).last().click({ force: true })
    await expect.element(bubble).not.toBeInTheDocument()
  }
  expect([rows(), completed()]).toEqual([
    [
      [2, 1],
      [3, 1],
    ],
    8 + 48,
  ])
})

test('too little energy leads to the tasks, as often as it happens, until the fan closes the dialog', async () => {
  await openMainPage()
  const guide = GuideManager.getInstance().getGuide(ZestyEnergyGuide)
  const dialog = page.getByRole('heading', { name: '澄悦能量不足？快去领取更多吧' })
  await guide.show({ source: 4 })
  await page.getByRole('button', { name: '去领取' }).click()
  await expect.element(dialog).not.toBeInTheDocument()
  expect(rootNavigator.top?.name).toBe('/task_page/main')

  await guide.show({ source: 4 })
  rootNavigator.back()
  await guide.show({ source: 4 })
  await page.getByRole('button', { name: '关闭', exact: true }).click()
  await guide.show({ source: 4 })
  await expect.element(dialog).not.toBeInTheDocument()
  expect([rows(), completed()]).toEqual([
    [
      [4, 1],
      [4, 4],
      [4, 5],
    ],
    8 + 4,
  ])
})

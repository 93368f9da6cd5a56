import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { TopicMessageModel } from '#business/model/TopicMessageModel.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { DiscoverReport } from '#business/report/discover/DiscoverReport.ts'
import { Life, Provide, provideValue } from '#platform'
import { host } from '#sandbox/testing.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { DiscoveryMainPage } from './DiscoveryMainPage.tsx'
import { open } from './MainPage.tsx'
import { MainPageTableDef } from './MainPageModel.ts'

test('tabs switch by tap and from other pages, and say who was hidden and who is shown', async () => {
  const seen: unknown[] = []
  EasyEvents.register('main_page_hidden_changed', {
    valueListener: ({ value, extra }) => seen.push([value, extra]),
  })
  const rows = () =>
    host
      .calls('com.vendra.tellus/method', 'reportData')
      .map(({ args }) => args as { tableName: string; data: { action: unknown } })
      .filter(({ tableName }) => tableName === 'lumaroo_mainpage')
      .map(({ data }) => data.action)

  const messages = new TopicMessageModel()
  const life = new Life()
  await render(
    <Provide models={[provideValue(TopicMessageModel, messages), provideValue(UserModel, new UserModel())]}>
      {open({}, life)}
    </Provide>,
  )
  expect(seen).toEqual([])

  const discover = page.getByRole('button', { name: '发现' })
  await discover.click()
  await discover.click()
  expect(rows()).toEqual(['17', '17'])
  expect(seen.splice(0)).toEqual([
    [1, 1],
    [0, 0],
  ])
  expect(DiscoverReport.currentSource).toBe(2)

  await page.getByRole('button', { name: '明星定制' }).click()
  EasyEvents.notify({ name: 'toMainPageTable', payload: MainPageTableDef.discoverPage, value: 1 })
  await expect.element(page.getByRole('heading', { name: '发现' })).toBeVisible()
  expect(rows()).toEqual(['17', '17', '18'])
  expect([DiscoverReport.currentSource, DiscoveryMainPage.OPENINDEX]).toEqual([1, 1])

  life.end()
  EasyEvents.notify({ name: 'toMainPageTable', payload: MainPageTableDef.discoverPage })
  expect(seen).toHaveLength(4)
})

test('a link that came before the main page opens on top of it, one a start', async () => {
  const { RouteManager } = await import('#common/route/RouteManager.ts')
  const jumpByUrl = vi.spyOn(RouteManager.instance, 'jumpByUrl')
  RouteManager.instance.jumpByUrl('https://xinggang.example/task_page/main', { isDelay: true })
  RouteManager.instance.jumpByUrl('https://xinggang.example/mine_page/main', { isDelay: true })
  jumpByUrl.mockClear()
  const life = new Life()
  open({}, life)
  await vi.waitFor(() => expect(jumpByUrl).toHaveBeenCalled())
  expect(jumpByUrl).toHaveBeenCalledExactlyOnceWith('https://xinggang.example/task_page/main', {
    replace: false,
  })
  life.end()
})

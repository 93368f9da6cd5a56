/*
 * Takes a page with a title and a dialog through a whole visit: opened, failed, tried again,
 * loaded and left. The page runs in the real root navigator, and the test answers each request by
 * hand, so it can look at the page while a load is still under way.
 */
import '#common/ui/tokens.css'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { HttpResult } from '#common/http/HttpResult.ts'
import { loadUnderDialog } from '#common/ui/dialog/loadUnderDialog.ts'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { NavigatorView, rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { Answer } from './Answer.ts'
import { LoadPageBuilder } from './LoadPageBuilder.tsx'

test('a page waits, fails and is tried again under the dialog, with its title and way back all the time', async () => {
  // Each request puts its own resolver here, so a call answers the newest one; after the retry
  // that is the second request.
  let reply = (_: HttpResult<string>) => {}
  const answer = new Answer(
    () =>
      new Promise<HttpResult<string>>((resolve) => {
        reply = resolve
      }),
  )
  rootNavigator.push(() => null, { clear: true })
  const opened = rootNavigator.push(() => {
    void loadUnderDialog(answer.load())
    return (
      <LoadPageBuilder title="订单确认" answer={answer}>
        {(goods) => <PageTitle title={goods} />}
      </LoadPageBuilder>
    )
  })
  await render(<NavigatorView navigator={rootNavigator} />)
  // Looks among hidden headings too, so that a title is found also while the dialog lies over the
  // page.
  const title = (name: string) => page.getByRole('heading', { name, includeHidden: true })
  const waiting = page.getByText(K.processing)
  await expect.element(waiting).toBeVisible()
  await expect.element(title('订单确认')).toBeInTheDocument()

  reply(new HttpResult<string>({ code: 11003, errMsg: '' }))
  await page.getByRole('button', { name: K.retry }).click()
  // A new load leaves `failure` as it was until it has its answer, so the failure text still
  // stands beneath the dialog.
  await expect.element(waiting).toBeVisible()
  await expect.element(page.getByText(K.load_failed_tips)).toBeInTheDocument()

  // Sent away, the dialog takes neither the page nor the load with it.
  rootNavigator.back()
  expect(opened.isOpen).toBe(true)
  reply(new HttpResult({ data: '小夜灯', success: true }))
  await expect.element(title('小夜灯')).toBeVisible()
  await vi.waitFor(() => expect(waiting.query()).toBeNull())
  await page.getByRole('button', { name: '返回' }).click()
  expect(opened.isOpen).toBe(false)
})

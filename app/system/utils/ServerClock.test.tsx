import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { ServerClock } from './ServerClock.ts'
import { useSecondsUntil } from './useSecondsUntil.ts'

function Countdown({ to }: { to: number }) {
  return `还剩 ${useSecondsUntil(to)} 秒`
}

test('a countdown of 90 s ends after 90 s, whatever the phone takes for the time', async () => {
  const serverTime = Date.UTC(2027, 0, 1)
  vi.useFakeTimers({ now: serverTime + 600_000 })
  expect(ServerClock.now()).toBe(serverTime + 600_000)
  ServerClock.set(serverTime / 1000)
  for (const none of [null, 0]) ServerClock.set(none)

  const { container, unmount } = await render(
    <>
      <Countdown to={serverTime + 90_000} />
      <Countdown to={serverTime - 1} />
    </>,
  )
  expect(container.textContent).toBe('还剩 90 秒还剩 0 秒')
  await vi.advanceTimersByTimeAsync(30_000)
  vi.setSystemTime(0)
  await vi.advanceTimersByTimeAsync(59_000)
  expect(container.textContent).toBe('还剩 1 秒还剩 0 秒')
  await vi.advanceTimersByTimeAsync(1000)
  expect(container.textContent).toBe('还剩 0 秒还剩 0 秒')

  // Asleep for an hour.
  ServerClock.set(serverTime / 1000)
  vi.setSystemTime(Date.now() + 3_600_000)
  expect(ServerClock.now()).toBe(serverTime + 3_600_000)

  await unmount()
  expect(vi.getTimerCount()).toBe(0)
})

/*
 * Sends the main page's event through EasyEvents itself, so that registering, the choice by index
 * and unregistering are checked together.
 */
import { expect, test, vi } from 'vitest'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { BaseTabPageState } from './BaseTabPageState.ts'

test('a tab hears of itself alone, and of nothing after its end', () => {
  const onPageShown = vi.fn()
  const onPageHidden = vi.fn()
  const tab = new BaseTabPageState(1, { onPageShown, onPageHidden })
  const tell = (value: number, extra: number) =>
    EasyEvents.notify({ name: 'main_page_hidden_changed', value, extra })
  tab.start()
  // Both are for tab 0, while this one has index 1.
  tell(0, 0)
  tell(0, 1)
  expect(onPageShown.mock.calls.length + onPageHidden.mock.calls.length).toBe(0)
  // An extra of 1 hides the tab; 0 shows it.
  tell(1, 0)
  tell(1, 1)
  expect(onPageShown).toHaveBeenCalledOnce()
  expect(onPageHidden).toHaveBeenCalledOnce()
  tab.dispose()
  tell(1, 0)
  expect(onPageShown).toHaveBeenCalledOnce()
})

import { expect, vi } from 'vitest'
import type { RoutePath } from '#common/route/RoutePath.ts'
import { rootNavigator } from '#platform'

/** Waits until this page lies on top, and what lay above it has left the screen. */
export const isOn = (path: RoutePath): Promise<void> =>
  vi.waitFor(() => expect(rootNavigator.drawn.at(-1)?.name).toBe(path))

import { beforeEach, expect, vi } from 'vitest'
import { KToast } from '#common/ui/toast/KToast.ts'

const show = vi.spyOn(KToast, 'show')
beforeEach(() => void show.mockClear())

/** Waits until a toast has said this since the last call. A slow machine may look when it is gone from the screen. */
export async function told(text: string): Promise<void> {
  await vi.waitFor(() => expect(show.mock.calls.map(([said]) => said)).toContain(text))
  show.mockClear()
}

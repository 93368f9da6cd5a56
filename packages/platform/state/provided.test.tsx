/*
 * Checks the life of a lazily provided model: made at the first read, shared by later readers,
 * disposed when its provider unmounts.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Provide, provideLazily, useProvided } from './provided.tsx'

function Reader({ of }: { of: typeof Date }) {
  useProvided(of)
  return 'read'
}

test('a model is made once, when a view first reads it, and released with its provider', async () => {
  const dispose = vi.fn()
  const make = vi.fn(() => Object.assign(new Date(), { dispose }))
  const view = (readers: number) => (
    <Provide models={[provideLazily(Date, make)]}>
      {Array.from({ length: readers }, (_, at) => (
        <Reader key={String(at)} of={Date} />
      ))}
    </Provide>
  )
  // The first reader is there from the start, when StrictMode takes every view away once.
  const { rerender, unmount } = await render(view(1))
  // Rendering again builds a new provision too, but Provide keeps the models of its first render,
  // so the second reader gets the existing one.
  await rerender(view(2))
  expect(make).toHaveBeenCalledOnce()
  expect(dispose).not.toHaveBeenCalled()
  await unmount()
  expect(dispose).toHaveBeenCalledOnce()
})

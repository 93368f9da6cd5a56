import { expect, test } from 'vitest'
import { appRoutes } from './routes.ts'

test('every path belongs to one page, whose script is there', async () => {
  expect(new Set(appRoutes.map(({ path }) => path)).size).toBe(appRoutes.length)
  for (const { path, load } of appRoutes) expect((await load()).open, path).toBeTypeOf('function')
})

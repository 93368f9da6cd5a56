/*
 * Checks the route table against routePaths and loads every page.
 */
import { expect, test } from 'vitest'
import { routePaths } from '#common/route/RoutePath.ts'
import { appRoutes } from './routes.ts'

test('every path belongs to one page, whose script is there', async () => {
  // Sorted lists, not sets: a path listed twice fails as well.
  expect(appRoutes.map(({ path }) => path).toSorted()).toEqual(Object.keys(routePaths).toSorted())
  for (const { path, load } of appRoutes) expect((await load()).open, path).toBeTypeOf('function')
})

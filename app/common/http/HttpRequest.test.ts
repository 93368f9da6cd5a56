import { expect, test } from 'vitest'
import { integer, record } from '#platform'
import { world } from '#sandbox/testing.ts'
import { http } from './HttpRequest.ts'

class Me extends record({ id: integer }) {}

test('reads an answer of the server and reports a failure as a result', async () => {
  await world.fault('/api/v1/message', { status: 500 })
  expect((await http.get('/api/v1/message', Me)).code).toBe(-1)
  expect(await world.requests('/api/v1/message')).toHaveLength(1)
})

import { expect, test, vi } from 'vitest'
import { boolean, integer, key, lenientListOf, listOf, number, readableOf, record, text } from './record.ts'

class Balance extends record({ type: text, balance: number }) {}
class User extends record({
  id: integer,
  nickName: text,
  isRealName: boolean,
  balanceInfo: listOf(Balance),
}) {}
class Album extends record(
  { id: key('starid', integer), songs: listOf(Balance, 'skip') },
  { omitEmpty: true },
) {}

test('reads snake_case keys, keeps empty entries and leaves what is missing empty', () => {
  const user = User.fromJson({
    id: 5,
    nick_name: '小港',
    balance_info: [null, { type: 'energy', balance: 12.5 }],
  })
  expect(user).toBeInstanceOf(User)
  expect([user.id, user.nickName, user.isRealName]).toEqual([5, '小港', null])
  expect(user.balanceInfo?.map((each) => each?.balance ?? null)).toEqual([null, 12.5])
})

test.each([
  ['a text where an integer stands', { id: '5' }],
  ['a fraction where an integer stands', { id: 5.5 }],
  ['an object where a list stands', { balance_info: {} }],
  ['a wrong type deep inside', { balance_info: [{ type: 1 }] }],
  ['a list at the top', []],
])('refuses the whole record for %s', (_, json) => {
  expect(() => User.fromJson(json)).toThrow(TypeError)
})

test('writes every key, or leaves empty lists of records out where so declared', () => {
  const user = new User({ balanceInfo: [new Balance({ type: 'energy', balance: 12 })] })
  expect(JSON.stringify(user)).toBe(
    '{"id":null,"nick_name":null,"is_real_name":null,"balance_info":[{"type":"energy","balance":12}]}',
  )
  expect(JSON.stringify(new Album())).toBe('{"starid":null}')
  expect(Album.fromJson({ songs: [null, {}] }).songs).toHaveLength(1)
})

test('a record finds the copies that were read elsewhere; without an id it has none', () => {
  class Post extends record({ id: integer }, { hasCopies: true }) {}
  const [post, copy, other, lost, lostToo] = [1, 1, 2, null, null].map((id) => Post.fromJson({ id }))
  const made = new Post({ id: 2 })
  expect(post.everywhere).toEqual([post, copy])
  expect(made.everywhere).toEqual([made, other])
  expect([lost.everywhere, lostToo.everywhere]).toEqual([[lost], [lostToo]])
})

test('a lenient list is never missing, and loses only what can’t be read', () => {
  class Post extends record({ id: integer, files: lenientListOf(Balance) }) {}
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const filesOf = (files: unknown) => Post.fromJson({ id: 1, files }).files.map(({ type }) => type)
  expect([filesOf(undefined), filesOf(null), filesOf('none'), new Post().files]).toEqual([[], [], [], []])
  expect(warn).not.toHaveBeenCalled()
  expect(filesOf([{ type: 'a' }, { type: 5 }, null, { type: 'b' }])).toEqual(['a', 'b'])
  expect(warn).toHaveBeenCalledTimes(2)
  expect(() => readableOf(Balance).fromJson('none')).toThrow(TypeError)
})

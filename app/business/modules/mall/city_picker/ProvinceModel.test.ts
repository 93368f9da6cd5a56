/*
 * Builds small region trees from one-line name lists and checks how a flat list nests, how names
 * become rows in the three columns and back, and which texts the constructor refuses. The level
 * comes from the length of a name, so a region's parent is decided by order alone.
 */
import { expect, test } from 'vitest'
import { ProvinceModel } from './ProvinceModel.ts'

/** Provinces are written with one sign, cities with two, districts with three. */
const regions = (names: string) =>
  new ProvinceModel(
    JSON.stringify(names.split(' ').map((name) => ({ name, code: `code ${name}`, level: name.length }))),
  )
const region = (province: string, city: string, district: string) => ({ province, city, district, code: '' })

test('each region keeps to its own, and one without smaller ones stands for them', () => {
  // B has no city and A2 no district, so each is repeated on the levels below it.
  const model = regions('A A1 A11 A12 A2 B C C1 C11 C2 C21 C22')
  const tree = model.children.map(({ entry, children }) => [
    entry.name,
    children.map(({ entry, children }) => [entry.name, children.map(({ name }) => name).join()]),
  ])
  expect(tree).toEqual([
    [
      'A',
      [
        ['A1', 'A11,A12'],
        ['A2', 'A2'],
      ],
    ],
    ['B', [['B', 'B']]],
    [
      'C',
      [
        ['C1', 'C11'],
        ['C2', 'C21,C22'],
      ],
    ],
  ])
  expect(model.regionAt([1, 0, 0])).toEqual({ ...region('B', 'B', 'B'), code: 'code B' })
})

test('a region is found as far as it is known', () => {
  const model = regions('A A1 A11 B B1 B11 B2 B21 B22')
  expect(model.findIndexAll(region('B', 'B2', 'B22'))).toEqual([1, 1, 1])
  // The unknown district falls to row 0 of B2; the rows already found stay.
  expect(model.findIndexAll(region('B', 'B2', 'gone'))).toEqual([1, 1, 0])
  expect(model.findIndexAll(region('', '', ''))).toEqual([0, 0, 0])
})

// An empty list parses well, but leaves no province, which the constructor refuses by itself.
test.for(['', '{}', '[]', '[{"name":7}]', '[null]'])('%s is no list of regions', (text) => {
  expect(() => new ProvinceModel(text)).toThrow()
})

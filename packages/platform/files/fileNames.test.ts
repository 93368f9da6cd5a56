import { expect, test } from 'vitest'
import { fileEndingOf, fileNameOf, localFiles } from '#platform'

test.each(['..', '.', '', '../../support/a', 'a\0b', 'C:\\a', '\ud800', '星港'.repeat(200), '🌟'.repeat(99)])(
  'a file named after %j lies in its own folder',
  async (text) => {
    const folder = `/tmp/${crypto.randomUUID()}`
    await localFiles.write(`${folder}/${fileNameOf(text)}.mp4`, 'film')
    expect(await localFiles.list(folder)).toEqual([`${fileNameOf(text)}.mp4`])
    await localFiles.write(`${folder}/${fileNameOf(text)}`, 'film')
    expect(await localFiles.list(folder)).toHaveLength(2)
  },
)

test('a name begins and ends as older phones want it', () => {
  expect(['.', '~晚安', '晚安 ', '..a.'].map(fileNameOf)).toEqual(['_', '_晚安', '晚安_', '_.a_'])
})

test.each([
  ['https://xinggang.example/a.b/sea.webp?w=100&as=x.png', '.webp'],
  ['https://xinggang.example/a.b/sea', ''],
  ['IMG_1.JPG', '.JPG'],
  ['https://xinggang.example/index.M3U8', '.M3U8'],
  ['x.html', ''],
  ['x.svg', ''],
  ['x.png.xht', ''],
  ['x.j,pg', ''],
  ['x.a/../../y', ''],
  ['', ''],
])('%j ends in %j', (name, ending) => expect(fileEndingOf(name)).toBe(ending))

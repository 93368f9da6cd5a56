import { beforeEach, expect, test } from 'vitest'
import { localFiles } from '#platform'
import { host, logIn, world } from '#sandbox/testing.ts'
import { ImageUtils } from './ImageUtils.ts'

const prepare = '/api/v1/u/post/upload_pre'

/** Left half see-through, right half blue. */
async function picture(name: string, width: number, height: number): Promise<string> {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  context.fillStyle = '#00f'
  context.fillRect(width / 2, 0, width / 2, height)
  const path = `/support/pictures/${name}.png`
  await localFiles.write(path, await canvas.convertToBlob())
  return path
}

async function received(path: string) {
  const answer = await fetch(`${world.address}/objects/${path}`)
  return createImageBitmap(await answer.blob())
}

beforeEach(async () => {
  await localFiles.remove('/tmp')
  await world.reset({ all: true })
  await logIn()
  host.traffic.length = 0
})

test.each([
  [4000, 3000, [1620, 1215]],
  [3000, 4000, [1080, 1440]],
  [1920, 1080, [1620, 911]],
  [1200, 900, [1200, 900]],
  [2500, 1000, [1620, 648]],
  [1000, 2500, [1000, 2500]],
  [2501, 1000, null],
  [1000, 2501, null],
])('a picture of %i × %i arrives as %s', async (width, height, expected) => {
  const { data, success } = await ImageUtils.uploadfile([await picture('a', width, height)])
  expect(success).toBe(true)
  if (!expected) return expect(data).toBe(null)
  const arrived = await received(data![0])
  expect([arrived.width, arrived.height]).toEqual(expected)
})

test('pictures arrive in their order, on white, and leave nothing behind', async () => {
  const paths = [await picture('a', 40, 40), await picture('b', 60, 60)]
  const { data } = await ImageUtils.uploadfile(paths)
  const [a, b] = await Promise.all(data!.map(received))
  expect([a.width, b.width]).toEqual([40, 60])
  const context = new OffscreenCanvas(40, 40).getContext('2d')!
  context.drawImage(a, 0, 0)
  expect(Math.min(...context.getImageData(2, 2, 1, 1).data)).toBeGreaterThan(250)
  expect(await localFiles.list('/tmp')).toEqual([])
  const [{ query }] = await world.requests(prepare)
  expect(query[0]).toEqual(['file_name', paths.join(',')])
})

test('nothing is thrown, and nothing goes out by halves', async () => {
  const good = await picture('good', 40, 40)
  await localFiles.write('/support/pictures/bad.heic', 'no picture')
  const uploads = () => host.calls('cos_plugin').length
  const dataOf = async (paths: string[]) => (await ImageUtils.uploadfile(paths)).data

  expect(await dataOf(['/support/pictures/bad.heic', good])).toBe(null)
  expect(await dataOf(['/support/pictures/gone.png'])).toBe(null)
  const upload = { tmp_secret_id: 'a', tmp_secret_key: 'b', session_token: 'c', expired_time: 1 }
  await world.fault(prepare, {
    data: { ...upload, file_path: ['only-one'] },
    times: 1,
  })
  expect(await dataOf([good, good])).toBe(null)
  expect(uploads()).toBe(0)

  host.answer('cos_plugin', 'TencentCos.uploadFile', () => {
    throw new Error('no store')
  })
  expect(await dataOf([good])).toBe(null)
  expect(await localFiles.list('/tmp')).toEqual([])
})

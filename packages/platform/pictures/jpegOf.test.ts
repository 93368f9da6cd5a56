/*
 * Paints small pictures, lets `jpegOf` rewrite them and looks at the result. One pixel is read
 * from each quarter, in the order upper left, upper right, lower left, lower right, so a turn, a
 * cut or a wrong background shows as a different row of colours.
 */
import { expect, test } from 'vitest'
import { jpegOf } from '#platform'
import { phonePhoto } from '#sandbox/host/phonePhoto.ts'

/** Red above blue, or on the left of it; the rest is see-through. */
async function sample(width: number, height: number, type = 'image/png'): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  context.fillStyle = '#f00'
  context.fillRect(0, 0, width / 2, height / 2)
  context.fillStyle = '#00f'
  context.fillRect(0, height / 2, width / 2, height / 2)
  return canvas.convertToBlob({ type, quality: 1 })
}

async function look(picture: Blob | null) {
  const bitmap = await createImageBitmap(picture!)
  const { width, height } = bitmap
  const context = new OffscreenCanvas(width, height).getContext('2d')!
  context.drawImage(bitmap, 0, 0)
  const at = (x: number, y: number) => {
    // Rounding each part to 'f' or '0' swallows the small losses of JPEG: 254, 0, 0 reads as
    // 'f00'.
    const [red, green, blue] = context.getImageData(width * x, height * y, 1, 1).data
    return [red, green, blue].map((part) => (part > 127 ? 'f' : '0')).join('')
  }
  return { width, height, corners: [at(0.25, 0.25), at(0.75, 0.25), at(0.25, 0.75), at(0.75, 0.75)] }
}

test('what is see-through becomes white', async () => {
  const jpeg = await jpegOf(await sample(40, 60))
  expect(jpeg?.type).toBe('image/jpeg')
  expect(await look(jpeg)).toEqual({ width: 40, height: 60, corners: ['f00', 'fff', '00f', 'fff'] })
})

test('a photo that a phone took on its side stands upright, and no longer says where', async () => {
  const photo = await phonePhoto(await sample(60, 40, 'image/jpeg'))
  const size = ({ width, height }: { width: number; height: number }) => {
    // The sample was painted 60 by 40; `size` must get the upright measures.
    expect([width, height]).toEqual([40, 60])
    return { width: 20, height: 30 }
  }
  // A quarter turn clockwise brings the blue from the lower left to the upper left, and the red to
  // the upper right.
  const jpeg = await jpegOf(photo, { size })
  // Lying, its right half was black.
  expect(await look(jpeg)).toEqual({ width: 20, height: 30, corners: ['00f', 'f00', '000', '000'] })
  expect(await photo.text()).toContain('Exif')
  expect(await jpeg?.text()).not.toContain('Exif')
})

test('takes only a part when asked', async () => {
  // The lower half: blue on the left, see-through on the right. `size` gets 40 by 30, not the
  // whole picture, and doubles it.
  const area = { x: 0, y: 30, width: 40, height: 30 }
  const size = ({ width, height }: { width: number; height: number }) => ({
    width: width * 2,
    height: height * 2,
  })
  expect(await look(await jpegOf(await sample(40, 60), { area, size }))).toEqual({
    width: 80,
    height: 60,
    corners: ['00f', 'fff', '00f', 'fff'],
  })
})

test('an unreadable or refused picture is an answer', async () => {
  expect(await jpegOf(new Blob(['no picture'], { type: 'image/jpeg' }))).toBeNull()
  expect(await jpegOf(new Blob([]))).toBeNull()
  expect(await jpegOf(await sample(40, 60), { size: () => null })).toBeNull()
  // Unlike null, a size of zero is still sent to the worker, which has to answer null.
  expect(await jpegOf(await sample(40, 60), { size: () => ({ width: 0, height: 0 }) })).toBeNull()
})

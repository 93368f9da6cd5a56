import type { PickedImage } from '#platform'
import { phonePhoto } from './phonePhoto.ts'

const media = async (name: string) => (await fetch(`/~sandbox/media/${name}`)).blob()

/** The middle of a picture in another shape, as a JPEG. */
async function cut(name: string, width: number, height: number): Promise<Blob> {
  const picture = await createImageBitmap(await media(name))
  const canvas = new OffscreenCanvas(width, height)
  const scale = Math.max(width / picture.width, height / picture.height)
  const [drawnWidth, drawnHeight] = [picture.width * scale, picture.height * scale]
  const [left, top] = [(width - drawnWidth) / 2, (height - drawnHeight) / 2]
  canvas.getContext('2d')!.drawImage(picture, left, top, drawnWidth, drawnHeight)
  return canvas.convertToBlob({ type: 'image/jpeg' })
}

/** Twelve megapixels of a phone held upright. */
async function photo(): Promise<Blob> {
  const upright = await createImageBitmap(await cut('motang-view.webp', 3000, 4000))
  const canvas = new OffscreenCanvas(4000, 3000)
  const context = canvas.getContext('2d')!
  context.rotate(-Math.PI / 2)
  context.drawImage(upright, -3000, 0)
  return phonePhoto(await canvas.convertToBlob({ type: 'image/jpeg' }))
}

function sample(name: string, make: () => Promise<Blob>): PickedImage {
  let made: Promise<Blob> | null = null
  return {
    id: name,
    name,
    read: () => {
      made ??= make()
      return made
    },
  }
}

const plain = (name: string) => sample(name, () => media(name))

/** The pictures on the phone: a camera's photo, what no upload should take, and enough to choose too many. */
export const album: readonly PickedImage[] = [
  sample('photo.jpg', photo),
  plain('lanlan-portrait.webp'),
  plain('youqing-pier.webp'),
  plain('yanzhou-portrait.webp'),
  plain('shuoye-pier.webp'),
  plain('maiyu-view-clouds.webp'),
  sample('wide.jpg', () => cut('lanlan-pier.webp', 2501, 1000)),
  sample('tall.jpg', () => cut('maiyu-view.webp', 1000, 2600)),
  sample('unreadable.jpg', async () => new Blob(['no picture'], { type: 'image/jpeg' })),
  plain('motang-portrait.webp'),
  plain('goods-lamp.webp'),
  plain('goods-gull.webp'),
  plain('youqing-portrait.webp'),
  plain('maiyu-portrait.webp'),
]

let shots = 0

/** What the phone's camera takes. */
export const takePhoto = (): PickedImage => ({ ...album[0], id: `shot-${++shots}`, name: `IMG_${shots}.jpg` })

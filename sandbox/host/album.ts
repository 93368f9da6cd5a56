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

export interface Sample extends PickedImage {
  /** The media file that stands for it in the album; null where the phone can't show it either. */
  cover: string | null
}

function sample(name: string, cover: string | null, make: () => Promise<Blob>): Sample {
  let made: Promise<Blob> | null = null
  const read = () => {
    made ??= make()
    return made
  }
  return { id: name, name, cover, read }
}

const plain = (name: string) => sample(name, name, () => media(name))

/** The pictures on the phone: a camera's photo, what no upload should take, and enough to choose too many. */
export const album: Sample[] = [
  sample('photo.jpg', 'motang-view.webp', photo),
  plain('lanlan-portrait.webp'),
  plain('youqing-pier.webp'),
  plain('yanzhou-portrait.webp'),
  plain('shuoye-pier.webp'),
  plain('maiyu-view-clouds.webp'),
  sample('wide.jpg', 'lanlan-pier.webp', () => cut('lanlan-pier.webp', 2501, 1000)),
  sample('tall.jpg', 'maiyu-view.webp', () => cut('maiyu-view.webp', 1000, 2600)),
  sample('unreadable.jpg', null, async () => new Blob(['no picture'], { type: 'image/jpeg' })),
  plain('motang-portrait.webp'),
  plain('goods-lamp.webp'),
  plain('goods-gull.webp'),
  plain('youqing-portrait.webp'),
  plain('maiyu-portrait.webp'),
]

let shots = 0

/** Puts what the phone's camera sees into the album. */
export function takePhoto(): Sample {
  const shot = sample(`IMG_${++shots}.jpg`, 'motang-view.webp', photo)
  album.unshift(shot)
  return shot
}

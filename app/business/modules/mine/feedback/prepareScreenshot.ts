import { jpegOf, localFiles, type PickedImage, type Size } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

const widest = 720
const highest = 1280

/** Only the side that the picture's shape names is fitted, so a small one may also grow. */
export function screenshotSize({ width, height }: Size): Size {
  if (width <= widest && height <= highest) return { width, height }
  return width < height
    ? { width: Math.trunc((highest * width) / height), height: highest }
    : { width: widest, height: Math.trunc((widest * height) / width) }
}

/** Each picture has a folder of its own: one that another fan takes must not go out with what this one has written. */
let taken = 0

/** Writes a picture as small as feedback needs it, and answers its path; null when it can't be read or kept. */
export async function prepareScreenshot(picture: PickedImage, slot: number): Promise<string | null> {
  try {
    const jpeg = await jpegOf(await picture.read(), { size: screenshotSize, quality: 1, pixelated: true })
    if (jpeg === null) return null
    const path = `${await localFiles.directory('temporary')}/feedback/tmp/${++taken}/pic-${slot}.jpg`
    await localFiles.write(path, jpeg)
    return path
  } catch (error) {
    LogUtil.error({ tag: 'FeedBackPage', msg: `prepareScreenshot(), ${error}` })
    return null
  }
}

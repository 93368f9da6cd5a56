import { jpegOf, type PickedImage } from '#platform'

/** Picked pictures in the sizes of the screen: nine photos as the camera took them would fill the memory. */
export class Thumbnails {
  readonly #addresses = new Map<string, Promise<string | null>>()
  #last: Promise<unknown> = Promise.resolve()

  /** The address of the picture with so many pixels on its shorter side; null when it can't be read. */
  of(image: PickedImage, side: number): Promise<string | null> {
    const key = `${side} ${image.id}`
    const known = this.#addresses.get(key)
    if (known) return known
    const address = this.#last.then(() => draw(image, side)).catch(() => null)
    this.#last = address
    this.#addresses.set(key, address)
    return address
  }

  dispose(): void {
    for (const address of this.#addresses.values())
      void address.then((made) => made && URL.revokeObjectURL(made))
  }
}

async function draw(image: PickedImage, side: number): Promise<string | null> {
  const jpeg = await jpegOf(await image.read(), {
    size: ({ width, height }) => {
      const scale = Math.min(1, side / Math.min(width, height))
      return { width: Math.round(width * scale), height: Math.round(height * scale) }
    },
  })
  return jpeg && URL.createObjectURL(jpeg)
}

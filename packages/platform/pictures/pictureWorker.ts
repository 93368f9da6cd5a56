export interface Size {
  width: number
  height: number
}

export interface Area extends Size {
  x: number
  y: number
}

export interface Drawing extends Size {
  area: Area | null
  quality: number
  pixelated: boolean
}

let bitmap: ImageBitmap | null = null

/** Gets the picture first and answers its size, then how to draw it and answers the file; null for a failure. */
self.onmessage = async ({ data }: MessageEvent<Blob | Drawing>) => {
  try {
    if (data instanceof Blob) {
      bitmap = await createImageBitmap(data)
      self.postMessage({ width: bitmap.width, height: bitmap.height } satisfies Size)
    } else if (bitmap) self.postMessage(await draw(bitmap, data))
  } catch {
    self.postMessage(null)
  }
}

function draw(picture: ImageBitmap, { width, height, area, quality, pixelated }: Drawing): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  context.fillStyle = '#fff'
  context.fillRect(0, 0, width, height)
  context.imageSmoothingEnabled = !pixelated
  context.imageSmoothingQuality = 'high'
  const from = area ?? { x: 0, y: 0, width: picture.width, height: picture.height }
  context.drawImage(picture, from.x, from.y, from.width, from.height, 0, 0, width, height)
  return canvas.convertToBlob({ type: 'image/jpeg', quality })
}

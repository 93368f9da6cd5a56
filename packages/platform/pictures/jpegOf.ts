import type { Area, Drawing, Size } from './pictureWorker.ts'

export type { Area, Size }

interface Options {
  /** The result's size, from that of the upright picture; null refuses it. Unless given, it stays as large as it is. */
  size?: (picture: Size) => Size | null
  /** Only this part of the upright picture. */
  area?: Area | null
  /** From 0 to 1. */
  quality?: number
  /** Scales without mixing neighbouring pixels. */
  pixelated?: boolean
}

/**
 * Writes any picture as an upright JPEG on white that tells nothing of its origin: no place, no camera. Null when
 * it can't be read or is refused. A worker does it, so the page stays quick.
 */
export async function jpegOf(
  picture: Blob,
  { size = (own) => own, area = null, quality = 0.9, pixelated = false }: Options = {},
): Promise<Blob | null> {
  const worker = new Worker(new URL('./pictureWorker.ts', import.meta.url), { type: 'module' })
  const ask = <T>(question: Blob | Drawing) =>
    new Promise<T | null>((resolve) => {
      worker.onmessage = ({ data }: MessageEvent<T | null>) => resolve(data)
      worker.onerror = worker.onmessageerror = () => resolve(null)
      worker.postMessage(question)
    })
  try {
    const own = await ask<Size>(picture)
    const wanted = own && size(area ?? own)
    return wanted && (await ask<Blob>({ ...wanted, area, quality, pixelated }))
  } finally {
    worker.terminate()
  }
}

import { localFiles } from '../files/localFiles.ts'
import { service } from './service.ts'

/** How iOS takes files out of the app; on Android a channel does it. */
export interface Sharing {
  /** Opens the phone's share sheet and settles when it has closed. */
  shareFile(path: string, kind: 'video' | 'image'): Promise<void>
  /** Whether the album took the file. */
  saveToAlbum(path: string): Promise<unknown>
}

async function fileAt(path: string): Promise<File> {
  const content = await localFiles.read(path)
  return new File([content], path.split('/').at(-1) ?? path, { type: content.type })
}

/** Saves a file where the browser keeps its downloads. */
export function saveThroughBrowser(file: File): void {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = file.name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

export const sharing = service('sharing', {
  async shareFile(path) {
    const files = [await fileAt(path)]
    if (!navigator.canShare?.({ files })) return saveThroughBrowser(files[0])
    await navigator.share({ files }).catch((error) => {
      if (error.name !== 'AbortError') throw error
    })
  },
  async saveToAlbum(path) {
    saveThroughBrowser(await fileAt(path))
    return true
  },
})

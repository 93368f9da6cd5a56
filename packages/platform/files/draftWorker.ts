/** The part of the browser's handle that is used here; only workers know it. */
interface OpenFile {
  write(piece: BufferSource, options: { at: number }): number
  flush(): void
  close(): void
}

/** First the folder and the name of a file, then its content piece by piece, and null when that is all. */
export type Order = [folder: string, name: string] | Uint8Array<ArrayBuffer> | null
/** What went wrong; null when the order is carried out. */
export type Outcome = string | null

let file: OpenFile
let size = 0

async function carryOut(order: Order): Promise<void> {
  if (order === null) {
    file.flush()
    file.close()
  } else if (order instanceof Uint8Array) {
    const written = file.write(order, { at: size })
    if (written < order.length) throw new Error('No room is left')
    size += written
  } else {
    const [folder, name] = order
    const place = await (await navigator.storage.getDirectory()).getDirectoryHandle(folder)
    const handle = (await place.getFileHandle(name)) as unknown as {
      createSyncAccessHandle(): Promise<OpenFile>
    }
    file = await handle.createSyncAccessHandle()
  }
}

self.onmessage = ({ data }: MessageEvent<Order>) =>
  carryOut(data).then(
    () => self.postMessage(null satisfies Outcome),
    (error) => self.postMessage(String(error) satisfies Outcome),
  )

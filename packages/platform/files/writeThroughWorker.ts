import type { Order, Outcome } from './draftWorker.ts'

/** Takes the content of an empty file. */
export function writeThroughWorker(folder: string, name: string): WritableStream<Uint8Array<ArrayBuffer>> {
  const worker = new Worker(new URL('./draftWorker.ts', import.meta.url), { type: 'module' })
  const end = () => worker.terminate()
  const ask = (order: Order) =>
    new Promise<void>((resolve, reject) => {
      const fail = (reason: string) => {
        end()
        reject(new Error(`The file can't be written: ${reason}`))
      }
      worker.onmessage = ({ data }: MessageEvent<Outcome>) => (data === null ? resolve() : fail(data))
      worker.onerror = ({ message }) => fail(message)
      worker.postMessage(order)
    })
  return new WritableStream({
    start: () => ask([folder, name]),
    write: ask,
    close: () => ask(null).then(end),
    abort: end,
  })
}

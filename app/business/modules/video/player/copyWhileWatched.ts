import { VideoCacheManager } from '#common/ui/video/cache/VideoCacheManager.ts'
import { type ConnectionKind, connection, type Life, lifecycle } from '#platform'
import { FutureUtil } from '#system/utils/FutureUtil.ts'

/** Who has left by then has only passed by; and the film's first seconds have the network to themselves. */
const glance = 5000

/**
 * Copies a film to the phone for the next time, while the fan looks at it and the phone is on Wi-Fi. Whatever ends that
 * breaks the copy off, as does the returned function.
 */
export function copyWhileWatched(url: string | null, life: Life): () => void {
  let network: ConnectionKind | null = null
  let copy: AbortController | null = null

  const begin = async ({ signal }: AbortController) => {
    await FutureUtil.wait(glance)
    if (!signal.aborted) await VideoCacheManager.instance.cache(url, { signal })
  }
  const follow = () => {
    const isWatched = !life.covered && lifecycle.state() === 'foreground'
    if (!isWatched || network !== 'wifi') {
      copy?.abort()
      copy = null
    } else if (!copy) {
      copy = new AbortController()
      // What can't be kept plays all the same; the next time may be better.
      begin(copy).catch(() => {})
    }
  }
  const followNetwork = (kind: ConnectionKind | null) => {
    network = kind
    follow()
  }
  const stops = [
    life.onCover(follow),
    life.onUncover(follow),
    lifecycle.onChange(follow),
    connection.onChange(followNetwork),
  ]
  void FutureUtil.told(connection.kind(), null).then((kind) => network ?? followNetwork(kind))
  return () => {
    for (const stop of stops) stop()
    followNetwork('none')
  }
}

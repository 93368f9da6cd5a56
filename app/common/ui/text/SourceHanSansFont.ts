import { fetchFile } from '#common/http/HttpRequest.ts'
import { connection, hasHost, hostPort, localFiles } from '#platform'
import { settings } from '#settings'
import { LogUtil } from '#system/utils/LogUtil.ts'

const family = 'SourceHanSans'
let isRegistered = false
let isWanted = false

/** The font of medium weight, which Android's own Chinese fonts lack. Loaded when a text first wants it. */
export const SourceHanSansFont = {
  async init(): Promise<void> {
    isRegistered = true
    if (isWanted) load()
  },
}

/** For medium texts; they stand in the phone's own font until theirs is there. */
export function mediumFamily(): { fontFamily?: string } {
  if (!hasHost() || hostPort().platform !== 'android') return {}
  if (isRegistered && !isWanted) load()
  isWanted = true
  return { fontFamily: `${family}, var(--font)` }
}

const log = (msg: string) => LogUtil.error({ tag: 'SourceHanSansFont', msg })

async function load(): Promise<void> {
  let bytes: ArrayBuffer | null = null
  try {
    const { url, length, sha256 } = settings.mediumFont
    if (sha256 === '') return
    const path = `${await localFiles.directory('support')}/fonts/${sha256}`
    if (await localFiles.stat(path).catch(() => null))
      bytes = await (await localFiles.read(path)).arrayBuffer()
    else {
      bytes = await (await fetchFile(url)).arrayBuffer()
      if (bytes.byteLength !== length) throw new Error(`${bytes.byteLength} bytes in place of ${length}`)
      if ((await digestOf(bytes)) !== sha256) throw new Error('not the expected file')
      await localFiles.write(path, bytes).catch((error) => log(`not kept: ${error}`))
    }
    document.fonts.add(await new FontFace(family, bytes, { weight: '500' }).load())
  } catch (error) {
    log(`load(), error:${error}`)
    // Where a wrong file has come, it would come again.
    if (bytes === null) loadWhenOnline()
  }
}

function loadWhenOnline(): void {
  const stop = connection.onChange((kind) => {
    if (kind === 'none') return
    stop()
    void load()
  })
}

async function digestOf(bytes: ArrayBuffer): Promise<string> {
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', bytes))
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('')
}

import { hasHost, hostPort, localFiles, transport } from '#platform'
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
  try {
    const { url, length, sha256 } = settings.mediumFont
    if (sha256 === '') return
    const path = `${await localFiles.directory('support')}/fonts/${sha256}`
    let bytes: ArrayBuffer
    if (await localFiles.stat(path).catch(() => null))
      bytes = await (await localFiles.read(path)).arrayBuffer()
    else {
      const response = await transport(url)
      bytes = await response.arrayBuffer()
      if (response.status !== 200) throw new Error(`status ${response.status}`)
      if (bytes.byteLength !== length) throw new Error(`${bytes.byteLength} bytes in place of ${length}`)
      if ((await digestOf(bytes)) !== sha256) throw new Error('not the expected file')
      await localFiles.write(path, bytes).catch((error) => log(`not kept: ${error}`))
    }
    document.fonts.add(await new FontFace(family, bytes, { weight: '500' }).load())
  } catch (error) {
    log(`load(), error:${error}`)
  }
}

async function digestOf(bytes: ArrayBuffer): Promise<string> {
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', bytes))
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('')
}

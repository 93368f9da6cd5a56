import { http } from '#common/http/HttpRequest.ts'
import { NativeCallManager } from '#common/native_call/NativeCallManager.ts'
import { tellFileFailure } from '#common/ui/toast/tellFileFailure.ts'
import { boolean, fileEndingOf, fileNameOf, hostPort, localFiles, sharing } from '#platform'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

export type SharePlatform = 'QQ' | 'WEIXIN'

const tag = 'SysShare'
const day = 86_400_000

/** Sharing and saving to the album, as each platform does it. Whatever isn't true is a failure. */
export abstract class PlatformManager {
  /** Null on what is neither Android nor iOS. */
  static get(): PlatformManager | null {
    const { platform } = hostPort()
    if (platform === 'android') return android
    return platform === 'ios' ? ios : null
  }

  /** Shares a video through the phone's share sheet; `name` is what the shared file is called. */
  async sysShareVideo(url: string, name: unknown): Promise<boolean | null> {
    const folder = await this.saveDir()
    const path = `${folder}/${fileNameOf(String(name))}${suffixOf(url)}`
    await removeOld(folder, path).catch(() => {})
    LogUtil.error({ tag, msg: `--- download --- ${path}` })
    if (!(await fetchOnce(url, path).catch(() => false))) {
      LogUtil.error({ tag, msg: `--- download failed --- ${path}` })
      await tellFileFailure(K.server_error_tip)
      return false
    }
    LogUtil.error({ tag, msg: `--- start share --- ${path}` })
    return this.shareVideo(path, name)
  }

  abstract save2AlbumWithPath(path: string): Promise<boolean | null>
  /** Shares to QQ or WeChat what the map describes. */
  abstract shareExt(platform: SharePlatform, params: Record<string, string>): Promise<boolean | null>

  protected abstract saveDir(): Promise<string>
  protected abstract shareVideo(path: string, name: unknown): Promise<boolean | null>
}

class AndroidPlatformManager extends PlatformManager {
  override save2AlbumWithPath(path: string) {
    return this.#call('saveAlbum', [path])
  }

  override shareExt(platform: SharePlatform, params: Record<string, string>) {
    LogUtil.log({ msg: 'shareExt' })
    return this.#call('shareExt', [platform, params])
  }

  protected override async saveDir() {
    return `${await localFiles.directory('external')}/cache/`
  }

  protected override shareVideo(path: string, name: unknown) {
    LogUtil.log({ msg: `--- download end --- ${path}` })
    return this.#call('shareVideo', [path, name])
  }

  #call(method: string, args: unknown[]): Promise<boolean | null> {
    return NativeCallManager.getInstance().nativeCall(boolean, method, { args })
  }
}

class IosPlatformManager extends PlatformManager {
  override async save2AlbumWithPath(path: string) {
    return boolean.fromJson(await sharing.saveToAlbum(path))
  }

  override async shareExt(platform: SharePlatform, params: Record<string, string>) {
    const described = { ...params, platform: `SharePlatform.${platform}` }
    return boolean.fromJson(await hostPort().invoke('com.vendra.quillfern/nativehelper', 'Share', described))
  }

  protected override saveDir() {
    return localFiles.directory('temporary')
  }

  protected override async shareVideo(path: string) {
    await sharing.shareFile(path, 'video')
    LogUtil.error({ tag, msg: `--- end share --- ${path}` })
    return true
  }
}

const android = new AndroidPlatformManager()
const ios = new IosPlatformManager()

function suffixOf(url: string): string {
  const ending = fileEndingOf(url)
  if (ending === '') throw new Error(`No kind of file can be told from ${url}`)
  return ending
}

/** Ends the name of a file beside each shared video: it holds the video's address, and is as old as the last share. */
const sourceEnding = '.source'

/** Downloads the file unless it is there from this very address. Videos of one title share a path. */
async function fetchOnce(url: string, path: string): Promise<boolean> {
  const source = path + sourceEnding
  if ((await localFiles.stat(path)) && (await localFiles.stat(source))) {
    if ((await (await localFiles.read(source)).text()) === url) {
      // A full phone shares it all the same.
      await localFiles.write(source, url).catch(() => {})
      return true
    }
  }
  await localFiles.remove(path)
  await localFiles.write(source, url)
  return (await http.download(url, path)).status === 200
}

/** Removes what was shared more than a day ago, but for the video that is to be shared now. */
async function removeOld(folder: string, path: string): Promise<void> {
  for (const name of await localFiles.list(folder)) {
    const source = `${folder}/${name}`
    const video = source.slice(0, -sourceEnding.length)
    if (!name.endsWith(sourceEnding) || video === path) continue
    const file = await localFiles.stat(source)
    if (!file || Date.now() - file.modified <= day) continue
    await localFiles.remove(video)
    await localFiles.remove(source)
  }
}

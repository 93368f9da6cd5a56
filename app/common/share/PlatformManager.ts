import { http } from '#common/http/HttpRequest.ts'
import { NativeCallManager } from '#common/native_call/NativeCallManager.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { boolean, fileEndingOf, fileNameOf, hostPort, localFiles, sharing } from '#platform'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

export type SharePlatform = 'QQ' | 'WEIXIN'

const tag = 'SysShare'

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
    const path = `${await this.saveDir()}/${fileNameOf(String(name))}${suffixOf(url)}`
    LogUtil.error({ tag, msg: `--- download --- ${path}` })
    if (!(await fetchOnce(url, path))) {
      LogUtil.error({ tag, msg: `--- download failed --- ${path}` })
      KToast.show(K.server_error_tip)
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

/** Downloads the file unless it is there from this very address. Videos of one title share a path. */
async function fetchOnce(url: string, path: string): Promise<boolean> {
  const source = `${path}.source`
  if ((await localFiles.stat(path)) && (await localFiles.stat(source))) {
    if ((await (await localFiles.read(source)).text()) === url) return true
  }
  await localFiles.remove(source)
  if ((await http.download(url, path)).status !== 200) return false
  await localFiles.write(source, url)
  return true
}

import { TopicApi } from '#business/api/community/TopicApi.ts'
import type { UploadPre } from '#business/bean/community/UploadPre.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { jpegOf, localFiles, type Size } from '#platform'
import { COSUtils } from '#system/utils/COSUtils.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

const tag = 'ImageUtils'

/** Sends the fan's pictures to the object store, smaller and without a trace of where they were taken. */
export class ImageUtils {
  /**
   * Answers their remote paths in the order of the local ones: all of them, or no data. `api` prepares the upload and
   * answers for it; nothing is thrown.
   */
  static async uploadfile(
    paths: readonly string[],
    { api }: { api?: string } = {},
  ): Promise<HttpResult<string[]>> {
    const { code, success, errMsg, data } = await TopicApi.uploadPre(paths.map(nameOf).join(','), { api })
    try {
      const isSent = data !== null && (await sendAll(paths, data))
      return new HttpResult({ code, success, errMsg, data: isSent ? data.filePath : null })
    } catch (error) {
      LogUtil.error({ tag, msg: `uploadfile(), ${error}` })
      return new HttpResult({ code: -1 })
    }
  }

  /** The path of a copy ready to send; null for a picture that can't be read, or is far longer than wide or wide than long. */
  static async compressAndSave(path: string, { quality = 90 } = {}): Promise<string | null> {
    const jpeg = await jpegOf(await localFiles.read(path), { size: sizeToSend, quality: quality / 100 })
    if (jpeg === null) return null
    const copy = `${await localFiles.directory('temporary')}/${crypto.randomUUID()}_${quality}.png`
    await localFiles.write(copy, jpeg)
    return copy
  }
}

/** What follows the last double slash; the server gives each picture a name of its own all the same. */
const nameOf = (path: string) => path.split('//').at(-1) ?? path

/** So many pictures are made ready at a time: a photo takes 50 MB while it is. */
const ahead = 3

async function sendAll(paths: readonly string[], upload: UploadPre): Promise<boolean> {
  const { filePath, tmpSecretId, tmpSecretKey, sessionToken, expiredTime } = upload
  if (filePath?.length !== paths.length) return false
  const copies: Promise<string | null>[] = []
  try {
    for (const [index, remotePath] of filePath.entries()) {
      for (const path of paths.slice(copies.length, index + ahead)) copies.push(copyToSend(path))
      const copy = await copies[index]
      const isSent =
        copy !== null &&
        (await COSUtils.upload(
          tmpSecretId ?? '',
          tmpSecretKey ?? '',
          sessionToken ?? '',
          expiredTime ?? 0,
          remotePath ?? '',
          copy,
        ))
      if (!isSent) return false
    }
    return true
  } finally {
    for (const copy of await Promise.all(copies)) if (copy !== null) await localFiles.remove(copy)
  }
}

async function copyToSend(path: string): Promise<string | null> {
  try {
    return await ImageUtils.compressAndSave(path)
  } catch (error) {
    LogUtil.error({ tag, msg: `compressAndSave(), ${error}` })
    return null
  }
}

function sizeToSend({ width, height }: Size): Size | null {
  const ratio = width / height
  if (ratio > 2.5 || ratio < 0.4) return null
  const scaled = Math.min(width, ratio > 1 ? 1620 : 1080)
  return { width: scaled, height: Math.trunc((scaled * height) / width) }
}

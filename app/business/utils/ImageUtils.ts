import { TopicApi } from '#business/api/TopicApi.ts'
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

/** One after the other: each is held in memory whole. */
async function sendAll(paths: readonly string[], upload: UploadPre): Promise<boolean> {
  const { filePath, tmpSecretId, tmpSecretKey, sessionToken, expiredTime } = upload
  if (filePath?.length !== paths.length) return false
  for (const [index, path] of paths.entries()) {
    const copy = await ImageUtils.compressAndSave(path)
    if (copy === null) return false
    try {
      const isSent = await COSUtils.upload(
        tmpSecretId ?? '',
        tmpSecretKey ?? '',
        sessionToken ?? '',
        expiredTime ?? 0,
        filePath[index] ?? '',
        copy,
      )
      if (!isSent) return false
    } finally {
      await localFiles.remove(copy)
    }
  }
  return true
}

function sizeToSend({ width, height }: Size): Size | null {
  const ratio = width / height
  if (ratio > 2.5 || ratio < 0.4) return null
  const scaled = Math.min(width, ratio > 1 ? 1620 : 1080)
  return { width: scaled, height: Math.trunc((scaled * height) / width) }
}

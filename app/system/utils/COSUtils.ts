import { TencentCos } from '#cos'
import { hostPort, isJsonObject } from '#platform'
import { settings } from '#settings'
import { FutureUtil } from './FutureUtil.ts'

const REGION = 'ap-beijing'
const TAG = 'COSUtils'
/** A phone that says nothing of an upload for so long, in milliseconds, has failed. */
const longestUpload = 60_000

/** Sends files to the app's object store. */
export class COSUtils {
  /** One attempt with the credentials that the server gave for it; true when the file has arrived. */
  static async upload(
    secretId: string,
    secretKey: string,
    sessionToken: string,
    expiredTime: number,
    cosPath: string,
    localPath: string,
  ): Promise<boolean> {
    console.log(`${TAG} cos upload ===>`)
    const sending = TencentCos.uploadByFile(
      REGION,
      settings.cosAppId,
      settings.cosBucket,
      secretId,
      secretKey,
      sessionToken,
      expiredTime,
      cosPath,
      localPath,
    )
    const answer = await FutureUtil.within(longestUpload, sending, null)
    if (hostPort().platform === 'ios') return answer === 'onSuccess'
    return isJsonObject(answer) && (answer.cosPath ?? null) !== null
  }
}

import { hostPort } from '#platform'

/** The device kit's object storage. */
export class TencentCos {
  /** The kit's own answer, which differs between the platforms. */
  static uploadByFile(
    region: string,
    appid: string,
    bucket: string,
    secretId: string,
    secretKey: string,
    sessionToken: string,
    expiredTime: number,
    cosPath: string,
    localPath: string,
  ): Promise<unknown> {
    return hostPort().invoke('cos_plugin', 'TencentCos.uploadFile', {
      region,
      appid,
      bucket,
      secretId,
      secretKey,
      expiredTime,
      sessionToken,
      cosPath,
      localPath,
    })
  }
}

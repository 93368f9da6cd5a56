import { connection } from '#platform'
import { FutureUtil } from './FutureUtil.ts'

export class NetWorkUtils {
  /** Whether any connection is up, also where the phone can't say; says nothing about a server. */
  static async isNetActivity(): Promise<boolean> {
    return (await FutureUtil.told(connection.kind(), null)) !== 'none'
  }
}

import { connection } from '#platform'

export class NetWorkUtils {
  /** Whether any connection is up; says nothing about a server. */
  static async isNetActivity(): Promise<boolean> {
    return (await connection.kind()) !== 'none'
  }
}

import { hostPort } from '#platform'

/** The installed app's own name and version. */
export class PkgInfo {
  static async packageName(): Promise<string> {
    return (await hostPort().packageInformation()).packageName
  }

  static async version(): Promise<string> {
    return (await hostPort().packageInformation()).version
  }
}

import { ChangeNotifier, type EntryInfo, type NavigatorObserver } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

const tag = 'GlobalRouteObserver'

/** Logs every push and pop, and tells its listeners inside of it. */
export class GlobalRouteObserver extends ChangeNotifier implements NavigatorObserver {
  static readonly instance = new GlobalRouteObserver()

  didPush(entry: EntryInfo, previous: EntryInfo | null): void {
    LogUtil.log({ tag, msg: `didPush(), pre:${previous?.name ?? null}, cur:${entry.name}` })
    this.notifyListeners()
  }

  didPop(entry: EntryInfo, previous: EntryInfo | null): void {
    LogUtil.log({ tag, msg: `didPop(), pre:${previous?.name ?? null}, cur:${entry.name}` })
    this.notifyListeners()
  }
}

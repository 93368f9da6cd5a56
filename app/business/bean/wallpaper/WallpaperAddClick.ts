import { record } from '#platform'

/** Says only that a click was counted; whatever the server sends along is ignored. */
export class WallpaperAddClick extends record({}) {
  static override fromJson<T>(this: new () => T): T {
    return new this()
  }
}

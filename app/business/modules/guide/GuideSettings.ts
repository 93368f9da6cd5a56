import { Prefs } from '#system/utils/Prefs.ts'

const key = '_key_guide_type'
let last: Promise<unknown> = Promise.resolve()

/** Each starts from what the one before has written. */
function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const result = last.then(work)
  last = result.catch(() => {})
  return result
}

const completed = () => Prefs.get(key, 'int', 0)

/** Which guides the fan has done with, one bit each. */
export class GuideSettings {
  /** While any bit of the type is still open. */
  static isNeedShow(type: number): Promise<boolean> {
    return inTurn(async () => ((await completed()) & type) !== type)
  }

  static cancel(type: number): Promise<void> {
    return inTurn(async () => Prefs.setInt(key, (await completed()) | type))
  }
}

/*
 * Wraps both directions in `attempt`, so callers look at a `Result` instead of catching errors.
 */
import { type JsonObject, jsonObject } from '#platform'
import { Result } from './Result.ts'

/** To JSON text and back, with every failure as a result. */
export class JsonUtil {
  static toJson({ toJson }: { toJson: () => JsonObject }): Result<string> {
    return attempt(() => JSON.stringify(toJson()))
  }

  static fromJson<T>({
    jsonStr,
    fromJson,
  }: {
    jsonStr: string | null
    fromJson: (json: JsonObject) => T
  }): Result<T> {
    if (jsonStr === null || jsonStr === '') return new Result({ errMsg: 'jsonStr empty' })
    // Parsing, the check for an object and the caller's `fromJson` all run inside `attempt`;
    // whichever throws, its text becomes `errMsg`.
    return attempt(() => fromJson(jsonObject.fromJson(JSON.parse(jsonStr))))
  }
}

function attempt<T>(make: () => T): Result<T> {
  try {
    return new Result({ data: make() })
  } catch (error) {
    return new Result<T>({ errMsg: String(error) })
  }
}

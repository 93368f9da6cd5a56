import type { EntryHandle } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import type { JsMethodHandler } from './JsMethodHandler.ts'

/** Answers what a web page posts on one of its channels; `page` is the app's page around it. */
export type JsAnswer = (page: EntryHandle, channel: string, message: string) => Promise<string | null>

/** What one web page can ask of the app. */
export class WebPageListener {
  readonly jsHandlers: readonly JsMethodHandler[]
  readonly func: JsAnswer

  constructor(jsHandlers: readonly JsMethodHandler[], func: JsAnswer) {
    this.jsHandlers = jsHandlers
    this.func = func
  }

  /** The page's channels by name. Each message is answered on its own, as soon as the answer is there. */
  getJsChanels(
    page: EntryHandle,
    call: (callback: string, text: string) => void,
  ): ReadonlyMap<string, (message: string) => Promise<void>> {
    return new Map(
      this.jsHandlers.map(({ jsChannel, jsCallbackCode }) => [
        jsChannel,
        async (message) => {
          LogUtil.log({ tag: 'WebPageListener', msg: `JS CALLED: ${message}` })
          call(jsCallbackCode, (await this.func(page, jsChannel, message)) ?? 'null')
        },
      ]),
    )
  }
}

/*
 * Keeps one number that the server sets and events correct. `update` replaces it with the server's
 * answer, a free draw takes one off until the next answer, and a change of the fan puts it to 0.
 * `start` must run for draws and logins to be heard, and `dispose` takes the same listeners off
 * again.
 */
import { LotteryRequest } from '#business/api/lottery/LotteryRequest.ts'
import { Login } from '#login'
import { ChangeNotifier } from '#platform'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { type EasyEvent, EasyEvents } from '#system/utils/EasyEvents.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

const tag = 'LotteryFreeModel'

/** How many blind boxes the fan may still open for nothing. */
export class LotteryFreeModel extends ChangeNotifier {
  freeRemain = 0

  readonly update = AsyncLimitCall.wrap(() => this.#update(), true)

  /** Counts the free draws between two answers of the server. */
  start(): void {
    Login.fanChange.addListener(this.#forget)
    EasyEvents.register('lotteryOnce', { valueListener: this.#onLotteryOnce })
  }

  override dispose(): void {
    Login.fanChange.removeListener(this.#forget)
    EasyEvents.unregister('lotteryOnce', { listener: this.#onLotteryOnce })
    super.dispose()
  }

  async #update(): Promise<boolean> {
    LogUtil.log({ tag, msg: '_update(), ' })
    const result = await LotteryRequest.freeNum()
    // A failure leaves the number as it was; an answer without `freeRemain` counts as 0.
    if (result.failed || result.data === null) {
      LogUtil.error({ tag, msg: `_update(), error:${result.errMsg}` })
      return false
    }
    this.#set(result.data.freeRemain ?? 0)
    return true
  }

  /**
   * A field, not a method, so that `unregister` gets the very function that was registered.
   */
  readonly #onLotteryOnce = ({ payload: isFree }: EasyEvent<boolean>) => {
    if (isFree) this.#set(this.freeRemain - 1)
  }

  readonly #forget = () => this.#set(0)

  #set(freeRemain: number): void {
    this.freeRemain = freeRemain
    this.notifyListeners()
  }
}

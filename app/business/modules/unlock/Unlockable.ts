import type { ReactNode } from 'react'
import type { AdScene } from '#business/ad/AdHelper.ts'
import type { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import type { TaskSource } from '#business/route/toTasks.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import type { AskDialog } from '#common/ui/dialog/question/AskDialog.tsx'

export type Question = Parameters<typeof AskDialog.show>[0]

/** Something that a fan unlocks with coins, energy or an ad: an alarm, a caller show. */
export interface Unlockable {
  type: UnlockType
  price: number | null
  request(): Promise<HttpResult<unknown>>
  /** Milliseconds that the wait stays before and after the request. */
  pause: { before: number; after: number }
  /** It is the fan's now: every view of it follows. */
  own(): void
  /**
   * A failed request may have been paid for all the same, or before on another phone: asks the server, which leads to
   * no login.
   */
  recheck(): Promise<void>
  /** 1 shown, 2 its button, 3 its cross; the step: 1 too little, or no ad, 2 the question, 3 unlocked. */
  report(action: 1 | 2 | 3, step: 1 | 2 | 3): void
  loginSource: { coin: number; energy: number }
  taskSource: TaskSource
  adScene: AdScene
  /** The toasts of the ad's way are white. */
  hasWhiteAdToasts: boolean
  /** The question before paying; without a picture its button is a plain text. */
  confirmation: { content: (price: string, currency: string) => ReactNode; hasPicture: boolean }
  success: Question
}

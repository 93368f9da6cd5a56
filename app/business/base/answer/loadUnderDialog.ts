import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import type { Answer } from './Answer.ts'

/** Loads while a dialog over the page says so, unless it is quick. The fan may send the dialog away; the load goes on. */
export const loadUnderDialog = (answer: Answer<unknown>): Promise<boolean> =>
  new LoadingWidget({ onCancel: () => {}, after: 200 }).during(answer.load())

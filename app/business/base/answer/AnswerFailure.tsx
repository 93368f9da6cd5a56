import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoginFirstWidget } from '#common/ui/holder/LoginFirstWidget.tsx'
import type { Cause } from '../BaseModel.ts'

/** Stands in place of what can't be had, says why, and lets the fan try again. */
export function AnswerFailure({ answer, retry }: { answer: Cause; retry: () => void }) {
  const { isLoginClosed, refusal } = answer
  if (isLoginClosed) return <LoginFirstWidget onLogin={retry} />
  return <ErrorRetryWidget reason={refusal} retryCallback={retry} />
}

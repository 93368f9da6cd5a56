import type { HttpResult } from '#common/http/HttpResult.ts'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoginFirstWidget } from '#common/ui/holder/LoginFirstWidget.tsx'

interface Props {
  answer: { failure: HttpResult<unknown> | null }
  retry: () => void
}

/** Stands in place of what can't be had, says why, and lets the fan try again. */
export function AnswerFailure({ answer, retry }: Props) {
  const { failure } = answer
  if (failure?.isLoginClosed) return <LoginFirstWidget onLogin={retry} />
  return <ErrorRetryWidget reason={failure?.refusal} retryCallback={retry} />
}

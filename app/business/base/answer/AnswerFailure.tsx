import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoginFirstWidget } from '#common/ui/holder/LoginFirstWidget.tsx'
import { rootNavigator } from '#platform'
import type { Cause } from '../BaseModel.ts'

/** Stands in place of what can't be had: to be tried again, or left where the server says why there is none. */
export function AnswerFailure({ answer, retry }: { answer: Cause; retry: () => void }) {
  const { isLoginClosed, refusal } = answer
  if (isLoginClosed) return <LoginFirstWidget onLogin={retry} />
  if (refusal === null || !rootNavigator.canPop) return <ErrorRetryWidget retryCallback={retry} />
  return (
    <BasePageEmptyWidget
      emptyText={refusal}
      actionText="返回"
      actionCallback={() => rootNavigator.back()}
      isAlone
    />
  )
}

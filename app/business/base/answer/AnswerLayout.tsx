import type { ReactNode } from 'react'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { useNotifier } from '#platform'
import type { Answer } from './Answer.ts'
import { AnswerFailure } from './AnswerFailure.tsx'

interface Props<T> {
  answer: Answer<T>
  /** Tries again, where the page loads more than this. */
  retry?: () => void
  /** Draws the data. */
  children: (data: T) => ReactNode
}

/** A page that loads, has failed or shows its one record. */
export function AnswerLayout<T>({ answer, retry = answer.load, children }: Props<T>) {
  const { data, isMissing } = useNotifier(answer)
  if (data !== null) return children(data)
  return isMissing ? <AnswerFailure answer={answer} retry={retry} /> : <LoadingWidget />
}

import type { ReactNode } from 'react'
import { loadUnderDialog } from '#common/ui/dialog/loadUnderDialog.ts'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { useNotifier } from '#platform'
import type { Answer } from './Answer.ts'
import { AnswerFailure } from './AnswerFailure.tsx'

interface Props<T> {
  /** Of the page until its record is there. */
  title: string
  /** Its first load is started in `open`, with `loadUnderDialog`. */
  answer: Answer<T>
  /** Stands there during the first load; an empty white page unless given. */
  initPage?: ReactNode
  /** Draws the whole page, with a title of its own. */
  children: (data: T) => ReactNode
}

/** A white page that exists only with its record: the way back is there from the start. */
export function LoadPageBuilder<T>({ title, answer, initPage, children }: Props<T>) {
  const { data, hasFailed } = useNotifier(answer)
  if (data !== null) return children(data)
  if (!hasFailed) return initPage ?? <PageTitle title={title} />
  return (
    <PageTitle title={title}>
      <AnswerFailure answer={answer} retry={() => void loadUnderDialog(answer.load())} />
    </PageTitle>
  )
}

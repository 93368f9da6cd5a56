/*
 * Fills a titled page with a notice that repeats the title and says it is coming soon; its button
 * pops the root navigator.
 */
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { rootNavigator } from '#platform'
import { BasePageWithTitleBarContainer } from './BasePageWithTitleBarContainer.tsx'

export function PlainPage({ title }: { title: string }) {
  return (
    <BasePageWithTitleBarContainer title={title}>
      <BasePageEmptyWidget
        emptyText={`“${title}”正在布置，很快就来`}
        actionText="返回"
        actionCallback={() => rootNavigator.pop()}
      />
    </BasePageWithTitleBarContainer>
  )
}

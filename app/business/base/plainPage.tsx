import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { type OpenPage, rootNavigator } from '#platform'
import { BasePageWithTitleBarContainer } from './BasePageWithTitleBarContainer.tsx'

/** For a path whose page is still to come: one that names itself and leads back. */
export const plainPage = (title: string) => async (): Promise<{ open: OpenPage }> => ({
  open() {
    return (
      <BasePageWithTitleBarContainer title={title}>
        <BasePageEmptyWidget
          emptyText={`“${title}”正在布置，很快就来`}
          actionText="返回"
          actionCallback={() => rootNavigator.pop()}
        />
      </BasePageWithTitleBarContainer>
    )
  },
})

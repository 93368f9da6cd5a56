/*
 * Shows the titled page in five small screens of fixed height, from a plain list to a page with a
 * button at its foot. The two named variants render the same `PageTitle`; their types merely make
 * `action` or `button` required, so a sample that forgets it fails the type check.
 */
import { MainButton } from '../button/MainButton.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Screen } from '../gallery/Screen.tsx'
import { StarRows } from '../gallery/StarRows.tsx'
import { ErrorRetryWidget } from '../holder/ErrorRetryWidget.tsx'
import { PageTitle, PageTitleWithAction, PageTitleWithButton } from './PageTitle.tsx'

/**
 * One element serves two screens, so a short and a long title can be compared beside the same
 * action.
 */
const save = (
  <button type="button" style={{ padding: '12px 16px', color: 'var(--accent)' }}>
    保存
  </button>
)

export const gallery: GallerySection[] = [
  {
    title: '白色页面',
    content: (
      <div style={{ display: 'grid', gap: 16 }}>
        <Screen height={190}>
          <PageTitle title="消息">
            <StarRows count={6} />
          </PageTitle>
        </Screen>
        <Screen height={120}>
          <PageTitleWithAction title="修改昵称" action={save} />
        </Screen>
        <Screen height={120}>
          <PageTitleWithAction title="澜澜「灯塔值班」小夜灯，三档暖光自己会暗" action={save} />
        </Screen>
        <Screen height={480}>
          <PageTitle title="订单确认">
            <ErrorRetryWidget />
          </PageTitle>
        </Screen>
        <Screen height={260}>
          <PageTitleWithButton
            title="选择商品"
            button={
              <MainButton width={295} height={44}>
                立即购买
              </MainButton>
            }
          >
            <StarRows count={3} />
          </PageTitleWithButton>
        </Screen>
      </div>
    ),
  },
]

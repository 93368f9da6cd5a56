import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import type { OpenPage } from '#platform'

/** Only links open it; what it would list stands in the messages. */
export const open: OpenPage = ({ type }) => <PageTitle title={String(type) === '1' ? '评论' : '赞'} />

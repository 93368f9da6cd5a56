import { BaseTabPageState } from '#business/base/BaseTabPageState.ts'
import type { Life } from '#platform'
import { TabFrame } from './TabFrame.tsx'

export function openHomeTab(life: Life) {
  life.own(new BaseTabPageState(1)).start()
  return <TabFrame title="星港" picture="empty_placeholder_in_page" note="欢迎来到星港，大家正在布置舞台" />
}

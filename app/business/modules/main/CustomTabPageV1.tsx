/*
 * Starts a tab state owned by the given life and shows fixed texts.
 */
import { BaseTabPageState } from '#business/base/BaseTabPageState.ts'
import type { Life } from '#platform'
import { TabFrame } from './TabFrame.tsx'

export function openCustomTab(life: Life) {
  life.own(new BaseTabPageState(2)).start()
  return <TabFrame title="明星定制" note="为你定制的心意正在路上" />
}

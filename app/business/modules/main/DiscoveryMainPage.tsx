import { BaseTabPageState } from '#business/base/BaseTabPageState.ts'
import type { Life } from '#platform'
import { TabFrame } from './TabFrame.tsx'

export class DiscoveryMainPage {
  /** The part to open when the tab is next shown: 0 square, 1 video; -1 none. */
  static OPENINDEX = 0

  static open(life: Life) {
    life.own(new BaseTabPageState(0)).start()
    return <TabFrame title="发现" note="小船正在靠岸，精彩视频很快就到" />
  }
}

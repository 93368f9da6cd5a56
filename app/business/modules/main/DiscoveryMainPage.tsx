import { BaseTabPageState } from '#business/base/BaseTabPageState.ts'
import type { Life } from '#platform'
import { TabFrame } from './TabFrame.tsx'

export class DiscoveryMainPage {
  static open(life: Life) {
    life.own(new BaseTabPageState(0)).start()
    return <TabFrame title="发现" note="小船正在靠岸，精彩视频很快就到" />
  }
}

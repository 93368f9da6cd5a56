/*
 * Opens a dialog with six fixed lines on how energy turns into points and which discounts apply.
 */
import { showRules } from '../ui/showRules.tsx'

export class StarRankVoteRuleDialog {
  static show(): void {
    showRules('澄悦能量兑换积分规则', [
      '1. 澄悦能量与积分兑换比列为1：1；',
      '2. 兑换积分越多，折扣越多',
      '3. 澄悦能量兑换积分的具体折扣如下：',
      '  · 2000-9999 积分 :    8.9折',
      '  · 10000-49999积分 :  7.9折',
      '  · >=50000积分:       6.9折',
    ])
  }
}

/*
 * Passes a title and the fixed rules of the ranking to `showRules`, which displays them.
 */
import { showRules } from '../ui/showRules.tsx'

export class StarRankRuleDialog {
  static show(): void {
    showRules('活动规则', [
      '1. 明星打榜积分，达成100%，即可解锁打榜资源；未达成则不可解锁资源。',
      '2. 明星打榜积分，超过100%后可持续累积，解锁进阶资源，超过越多，资源就越多！',
      '3. 每期星园主嘉宾明星，都可进入榜单。',
      '4. 每期打榜，我们都将为打榜成功的明星，以及当期打榜总贡献top10的用户，准备丰富的福利资源，详情请关注打榜页面的福利介绍~~快去看看吧~',
    ])
  }
}

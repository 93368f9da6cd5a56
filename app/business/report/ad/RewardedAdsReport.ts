import { integer } from '#platform'
import { reportTable } from '#tellus'

export class RewardedAdsReport extends reportTable('lumaroo_rewarded_ads', {
  action: integer,
  scene: integer,
}) {
  /** 1 a load began, 2 an ad is ready, 3 a load failed, 4 the ad is on screen, 5 the ad was tapped. */
  static reportAll(action: number, { scene = 0 } = {}): void {
    new RewardedAdsReport({ action, scene }).report({ isForce: true })
  }
}

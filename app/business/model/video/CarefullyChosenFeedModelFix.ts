import type { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import { CarefullyChosenFeedModel } from './CarefullyChosenFeedModel.ts'

/** A feed of the given videos and no others. */
export class CarefullyChosenFeedModelFix extends CarefullyChosenFeedModel {
  protected override async onLoadData(page: number): Promise<CarefullyFeedBean[] | null> {
    if (page <= 1) return [...this.seed]
    return this.seed.length > 0 ? [] : null
  }
}

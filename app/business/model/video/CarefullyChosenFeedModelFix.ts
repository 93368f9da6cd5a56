import type { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import { CarefullyChosenFeedModel } from './CarefullyChosenFeedModel.ts'

/** A feed of the given videos and no others. */
export class CarefullyChosenFeedModelFix extends CarefullyChosenFeedModel {
  protected override async onLoadData(page: number): Promise<CarefullyFeedBean[]> {
    return page === 1 ? [...this.seed] : []
  }
}

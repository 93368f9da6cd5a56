/*
 * Registers `GoodsModel` as a lazy singleton, so `MallRequest` is looked up when the model is
 * first built.
 */
import { MallRequest } from '#business/api/mall/MallRequest.ts'
import { serviceLocator } from '#platform'
import { GoodsModel } from './goods/GoodsModel.ts'

export class MallInit {
  static async init(): Promise<void> {
    serviceLocator.registerLazySingleton(GoodsModel, () => new GoodsModel(serviceLocator.get(MallRequest)))
  }
}

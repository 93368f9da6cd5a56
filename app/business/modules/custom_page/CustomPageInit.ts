import { CustomPageRequest } from '#business/api/custom_page/CustomPageRequest.ts'
import { serviceLocator } from '#platform'
import { CustomPageModel } from './CustomPageModel.ts'

export class CustomPageInit {
  static async init(): Promise<void> {
    serviceLocator.registerLazySingleton(
      CustomPageModel,
      () => new CustomPageModel({ request: serviceLocator.get(CustomPageRequest) }),
    )
  }
}

import type { MallRequest } from '#business/api/mall/MallRequest.ts'
import { FileCache } from '#common/http/FileCache.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { ProvinceModel } from './ProvinceModel.ts'

/** The regions that the server names, mostly from the phone's own copy; null when there are none to be had. */
export async function loadRegions(request: MallRequest): Promise<ProvinceModel | null> {
  const { failed, errMsg, data } = await request.provinceJson()
  const url = data?.orderAddress
  try {
    if (failed || !url) throw new Error(errMsg ?? 'no address')
    const text = await (await FileCache.getSingleFile(url)).text()
    try {
      return new ProvinceModel(text)
    } catch (error) {
      // Else every retry would read the same file for a week.
      await FileCache.remove(url)
      throw error
    }
  } catch (error) {
    LogUtil.error({ tag: 'GoodsOrderModel', msg: `_loadProvince(), error:${error}` })
    return null
  }
}

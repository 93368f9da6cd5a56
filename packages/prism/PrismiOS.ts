import { hostPort, jsonObject, type Readable, text, type ValueOf } from '#platform'
import type { HttpGet, OnDataCompleted, Prism, PrismInfo, Result } from './Prism.ts'
import { prismChannel } from './PrismAndroid.ts'
import { PrismConfigVersionWrap, PrismDataWrap } from './records.ts'

/** A load at most every six hours. */
const refreshMinutes = 360

interface Options {
  versionHost: string
  dataHost: string
  httpGet: HttpGet
  onDataCompleted: OnDataCompleted
}

/** Elsewhere the app itself asks the configuration's two servers, and keeps the answer in memory. */
export class PrismiOS implements Prism {
  readonly #options: Options
  #info: PrismInfo | null = null
  #answer: PrismDataWrap | null = null
  #loadedAt: number | null = null

  constructor(options: Options) {
    this.#options = options
  }

  async initPrism(info: PrismInfo): Promise<void> {
    this.#info = info
    await this.#load(info)
  }

  async updateData(): Promise<void> {
    if (this.#info) await this.#load(this.#info)
  }

  async getData(funcType: number, section: string): Promise<Result<string>> {
    if (!this.#answer) return { data: null, error: 'not ini' }
    const item = this.#answer.data?.find((each) => each?.funcType === funcType && each.section === section)
    const data = item?.keyValue ?? null
    if (data !== null) return { data, error: null }
    return { data: null, error: `not exit funcType:${funcType}, section:${section}` }
  }

  async #load(info: PrismInfo): Promise<void> {
    if (this.#loadedAt !== null && Math.floor((Date.now() - this.#loadedAt) / 60_000) < refreshMinutes) return
    const { versionHost, dataHost, onDataCompleted } = this.#options
    const version = await this.#ask(
      `${versionHost}/${info.productName}/getversions.php`,
      PrismConfigVersionWrap,
    )
    if (version.error !== null) return onDataCompleted(version.error)

    const answer = await this.#ask(`${dataHost}/api/GetCloudMsgAdv`, PrismDataWrap, {
      ...(await phoneParameters(info.packageName)),
      pkg: info.packageName,
      channelid: info.channelId,
      real_channelid: info.realChannelId,
      minver: info.minSdkVersion,
      proeuctName: info.productName,
    })
    if (answer.error !== null) return onDataCompleted(answer.error)
    this.#answer = answer.data
    this.#loadedAt = Date.now()
    onDataCompleted(null)
  }

  async #ask<R extends Readable>(
    url: string,
    type: R,
    params?: Record<string, string>,
  ): Promise<Result<ValueOf<R>>> {
    const { data, error } = await this.#options.httpGet(url, params)
    if (error !== null) return { data: null, error }
    return { data: type.fromJson(JSON.parse(data)) as ValueOf<R>, error: null }
  }
}

async function phoneParameters(packageName: string): Promise<Record<string, string>> {
  const parameters = jsonObject.fromJson(await hostPort().invoke(prismChannel, 'prismInfo', packageName))
  return Object.fromEntries(Object.entries(parameters).map(([key, value]) => [key, text.fromJson(value)]))
}

/** Who asks for the configuration. */
export interface PrismInfo {
  productName: string
  packageName: string
  minSdkVersion: string
  channelId: string
  realChannelId: string
}

export type Result<T> = { data: T; error: null } | { data: null; error: string }
export type HttpGet = (url: string, params?: Readonly<Record<string, string>>) => Promise<Result<string>>

/** Hears of every finished load: an error text, or null when there is new data. */
export type OnDataCompleted = (error: string | null) => void

/** One platform's way to the configuration. */
export interface Prism {
  initPrism(info: PrismInfo): Promise<void>
  getData(funcType: number, section: string): Promise<Result<string>>
  updateData(): Promise<void>
}

import { type JsonObject, jsonObject } from '#platform'

/** Reads one section of the remote configuration. */
export abstract class DataParse {
  /** What `PrismManager.getData` finds it by. */
  abstract readonly name: string
  /** The section's own name and kind at the configuration service. */
  abstract readonly section: string
  abstract readonly funcType: number
  rawData: string | null = null

  parseData(data: string): void {
    this.rawData = data
    this.doParseData(jsonObject.fromJson(JSON.parse(data)))
  }

  protected abstract doParseData(section: JsonObject): void
}

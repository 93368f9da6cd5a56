import { type ClassOf, hostPort } from '#platform'
import type { DataParse } from './DataParse.ts'
import type { HttpGet, OnDataCompleted, Prism, PrismInfo } from './Prism.ts'
import { PrismAndroid } from './PrismAndroid.ts'
import { PrismiOS } from './PrismiOS.ts'

interface Options {
  /** Where iOS finds the configuration. */
  versionHost: string
  dataHost: string
  httpGet: HttpGet
  /** Runs before the parsers have read the new data. */
  onLoadCompleted: OnDataCompleted
}

const parsers = new Map<string, DataParse>()
let prism: Prism | null = null

/** The remote configuration: named sections, each read by its parser after every load. */
export class PrismManager {
  static async init(info: PrismInfo, { onLoadCompleted, ...servers }: Options): Promise<void> {
    const onDataCompleted = (error: string | null) => {
      const hasFailed = error !== null && error !== ''
      if (!hasFailed) for (const parser of parsers.values()) void readSection(binding, parser)
      onLoadCompleted(hasFailed ? error : null)
    }
    const binding =
      hostPort().platform === 'android'
        ? new PrismAndroid(onDataCompleted)
        : new PrismiOS({ ...servers, onDataCompleted })
    prism = binding
    // Leaves the first moments of a start to the first screen.
    await new Promise((done) => setTimeout(done, 30))
    await binding.initPrism(info)
  }

  /** A later parser takes the place of an earlier one of the same name. */
  static registerParse(parser: DataParse): void {
    parsers.set(parser.name, parser)
  }

  static getData<T extends DataParse>(name: string, type: ClassOf<T>): T | null {
    const parser = parsers.get(name)
    return parser instanceof type ? parser : null
  }

  static async updateData(): Promise<void> {
    await prism?.updateData()
  }
}

async function readSection(binding: Prism, parser: DataParse): Promise<void> {
  try {
    const { data, error } = await binding.getData(parser.funcType, parser.section)
    if (error !== null) throw error
    parser.parseData(data)
  } catch (reason) {
    console.error(`error: ${reason}`)
  }
}

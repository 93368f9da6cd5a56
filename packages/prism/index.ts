export { DataParse } from './DataParse.ts'
export type { HttpGet, PrismInfo, Result } from './Prism.ts'
export { PrismManager } from './PrismManager.ts'

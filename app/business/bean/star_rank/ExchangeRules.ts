import { key, listOf, record } from '#platform'
import { ExchangeData } from './ExchangeData.ts'

/** Points for energy. */
export class ExchangeRules extends record({ list: key('List', listOf(ExchangeData, 'refuse')) }) {}

import { record, text } from '#platform'

/** Where the file of the country's regions lies. */
export class GoodsProvinceJsonBean extends record({ orderAddress: text }) {}

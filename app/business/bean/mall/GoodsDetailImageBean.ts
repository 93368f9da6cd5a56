import { record, text } from '#platform'

/** One of the pictures under the goods. */
export class GoodsDetailImageBean extends record({ image: text }) {}

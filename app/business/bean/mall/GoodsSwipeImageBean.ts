/*
 * A picture of goods with its id, as `GoodsDetailBean` lists them.
 */
import { integer, record, text } from '#platform'

export class GoodsSwipeImageBean extends record({ id: integer, image: text }) {}

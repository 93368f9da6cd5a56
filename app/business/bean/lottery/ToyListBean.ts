import { listOf, record, text } from '#platform'
import { Toys } from './Toys.ts'

/** A series of toys. */
export class ToyListBean extends record({ name: text, toys: listOf(Toys, 'refuse') }, { omitEmpty: true }) {}

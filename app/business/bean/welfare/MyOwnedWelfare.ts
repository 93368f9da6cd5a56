import { listOf, record, text } from '#platform'
import { welfareItem } from './welfareItem.ts'

/** One page of the rewards that the fan has; `qq` is whom to ask for them. */
export class MyOwnedWelfare extends record(
  { qq: text, list: listOf(welfareItem, 'refuse') },
  { omitEmpty: true },
) {}

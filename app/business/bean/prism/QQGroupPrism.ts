import { record, text } from '#platform'

/** The fans' QQ group, as the remote configuration names it. */
export class QQGroupPrism extends record({ qqNumber: text }) {}

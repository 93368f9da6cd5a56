/*
 * Keeps the group last parsed from its section and answers with the default number while there is
 * none.
 */
import { QQGroupPrism } from '#business/bean/prism/QQGroupPrism.ts'
import type { JsonObject } from '#platform'
import { DataParse } from '#prism'
import { settings } from '#settings'

/** The fans' QQ group. */
export class QQGroup extends DataParse {
  readonly name = 'QQGroup'
  readonly section = 'lumaroo_qq_group'
  readonly funcType = 3
  #group: QQGroupPrism | null = null

  get qqGroup(): string {
    // With || an empty number also gives the default, which ?? would let through.
    return this.#group?.qqNumber || settings.defaultQQGroup
  }

  protected override doParseData(section: JsonObject): void {
    // If fromJson throws, the assignment is not reached and the earlier group stays.
    this.#group = QQGroupPrism.fromJson(section)
  }
}

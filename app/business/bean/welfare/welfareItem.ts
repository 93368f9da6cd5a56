import { integer, type JsonObject, listOf, record, text } from '#platform'
import { WelfareTerms } from './WelfareTerms.ts'

/** A reward for collected toys, or one that the fan already has. */
export class welfareItem extends record(
  {
    id: integer,
    name: text,
    desc: text,
    /** The gift code of a reward that the fan has. */
    cdk: text,
    /** How many there are, and how many are taken. */
    num: integer,
    doNum: integer,
    /** How often one fan may take it, and how often this one did. */
    userNum: integer,
    userDoNum: integer,
    cover: text,
    startAt: text,
    etime: text,
    type: integer,
    /** "tingcard" marks the support cards. */
    tag: text,
    /** While `status` is 1: 1 to be had now, 2 from `dTime` on, 3 no more. */
    dOk: integer,
    dTime: text,
    /** 1 open, 2 coming soon, 3 over. */
    status: integer,
    /** When `dTime` will be made known. */
    ssAt: text,
    welfareTermsType: integer,
    welfareTerms: listOf(WelfareTerms, 'refuse'),
  },
  { omitEmpty: true },
) {
  override toJson(): JsonObject {
    const { ss_at, welfare_terms_type, ...rest } = super.toJson()
    return rest
  }
}

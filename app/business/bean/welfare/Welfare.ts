import { integer, listOf, record, text } from '#platform'
import { nothing, rowFields } from './rowFields.ts'
import { WelfareTermsDo } from './WelfareTermsDo.ts'

/** A reward as the server stores it. */
export class Welfare extends record(
  {
    ...rowFields,
    name: text,
    desc: text,
    num: integer,
    doNum: integer,
    userNum: integer,
    cover: text,
    dstime: text,
    detime: nothing,
    sstime: text,
    setime: text,
    /** 1 energy, of which `tagNum` was given; anything else comes with a gift code. */
    type: integer,
    tag: text,
    tagNum: integer,
    sort: integer,
    isTop: integer,
    stime: text,
    etime: text,
    status: integer,
    welfareTerms: listOf(WelfareTermsDo, 'refuse'),
  },
  { omitEmpty: true },
) {}

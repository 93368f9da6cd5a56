/*
 * Holds stars under `idols`, read with 'skip' where `StarInfoDetail` uses 'refuse'.
 */
import { listOf, record } from '#platform'
import { StarOverviewBean } from './StarOverviewBean.ts'

export class StarOverviewListBean extends record({ idols: listOf(StarOverviewBean, 'skip') }) {}

import { actionReport } from '../actionReport.ts'

/** 1 opened, 2 avatar tapped, 3 avatar sent, 4 nickname tapped, 5 nickname sent. */
export class TopicMineEditReport extends actionReport('lumaroo_personal_profile') {}

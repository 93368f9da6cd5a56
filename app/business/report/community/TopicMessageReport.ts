import { actionReport } from '../actionReport.ts'

/** 1 opened, 2 likes tapped, 3 comments tapped. */
export class TopicMessageReport extends actionReport('lumaroo_notice_list') {}

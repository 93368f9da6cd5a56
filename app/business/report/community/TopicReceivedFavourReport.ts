import { actionReport } from '../actionReport.ts'

/** 1 opened, 2 a fan tapped. */
export class TopicReceivedFavourReport extends actionReport('lumaroo_notice_thumb_list') {}

import { actionReport } from '../actionReport.ts'

/** 1 opened, 2 a sender tapped, 3 reply tapped, 4 reply sent. */
export class TopicReceivedCommentReport extends actionReport('lumaroo_notice_comment_list') {}

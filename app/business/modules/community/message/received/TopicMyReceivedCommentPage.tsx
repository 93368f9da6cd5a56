import { TopicApi } from '#business/api/community/TopicApi.ts'
import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { TopicMessageModel } from '#business/model/community/TopicMessageModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { type OpenPage, serviceLocator } from '#platform'
import { openReceivedList } from './openReceivedList.tsx'
import { TopicCommentPanel } from './TopicCommentPanel.tsx'

export const open: OpenPage = (_params, life) => {
  ReportHolder.topicReceivedCommentReport.setAction(1)
  return openReceivedList(life, {
    title: '收到的评论',
    request: (page) => TopicApi.getMessageComment(page),
    item: comment,
    markRead: (newest) => serviceLocator.get(TopicMessageModel).readComment(newest),
    keepsDeleted: true,
  })
}

const comment = (message: MsgCommentBean) => <TopicCommentPanel message={message} />

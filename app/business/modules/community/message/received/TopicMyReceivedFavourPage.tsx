import { TopicApi } from '#business/api/community/TopicApi.ts'
import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { TopicMessageModel } from '#business/model/community/TopicMessageModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { type OpenPage, serviceLocator } from '#platform'
import { openReceivedList } from './openReceivedList.tsx'
import { TopicFavourPanel } from './TopicFavourPanel.tsx'

export const open: OpenPage = (_params, life) => {
  ReportHolder.topicReceivedFavourReport.setAction(1)
  return openReceivedList(life, {
    title: '收到的赞',
    request: (page) => TopicApi.getMessageFavour(page),
    item: favour,
    markRead: (newest) => serviceLocator.get(TopicMessageModel).readFavour(newest),
  })
}

const favour = (message: MsgCommentBean) => <TopicFavourPanel message={message} />

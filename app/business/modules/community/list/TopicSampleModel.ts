/*
 * Keeps a topic's posts in a chosen order, and takes the topic itself from the same answers.
 */
import { TopicApi } from '#business/api/community/TopicApi.ts'
import type { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { OrderedList } from '../model/OrderedList.ts'

/** A topic and its posts. */
export class TopicSampleModel {
  /** As last answered: it comes with every page of its posts. */
  topicInfo: TopicItemBean | null = null
  readonly topicPostList
  readonly topicId: number

  constructor(topicId: number) {
    this.topicId = topicId
    const takeTopic = ({ data }: HttpResult<TopicItemBean>) => {
      this.topicInfo = data
    }
    this.topicPostList = new OrderedList(
      async (tag, page) => {
        const answer = await TopicApi.getPostsByTopic(topicId, tag, page)
        // Without data on page 1 there is no topic to show, so the answer becomes a failure. On
        // later pages it passes unchanged, as the topic is already known.
        const isMissing = page === 1 && answer.data === null
        return isMissing ? answer.asFailure : answer
      },
      (topic) => topic.posts,
      { showsEmptyList: true, onDataLoaded: takeTopic, onLoadedMoreData: takeTopic },
    )
  }
}

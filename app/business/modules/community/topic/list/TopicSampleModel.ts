/*
 * Pages through the posts of one topic in the chosen order. Each answer carries the topic along
 * with its posts, so the header's data is renewed by the list's callbacks and needs no request of
 * its own.
 */
import { type PostOrder, TopicApi } from '#business/api/TopicApi.ts'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import { ChangeNotifier } from '#platform'

/** A topic and its posts. */
export class TopicSampleModel extends ChangeNotifier {
  tag: PostOrder = 'new'
  /** Of the posts that stand there. */
  #shownTag = this.tag
  /** As last answered: it comes with every page of its posts. */
  topicInfo: TopicItemBean | null = null
  readonly topicPostList = new ListState(
    pagedList(
      (page) => TopicApi.getPostsByTopic(this.topicId, this.tag, page),
      (topic) => topic.posts,
      {
        untilEmpty: true,
        showsEmptyList: true,
      },
    ),
    {
      onDataLoaded: ({ data }) => {
        this.#shownTag = this.tag
        this.#setTopic(data)
      },
      onLoadedMoreData: ({ data }) => this.#setTopic(data),
      // Puts the tag back to the order of the posts in view. With 'new' shown and 'hot' chosen, a
      // failed load returns the tag to 'new'.
      onLoadedFailed: () => this.#setTag(this.#shownTag),
    },
  )
  readonly topicId: number

  constructor(topicId: number) {
    super()
    this.topicId = topicId
  }

  start(): void {
    void this.topicPostList.refresh()
  }

  /**
   * An arrow function, because the page hands it over bare as onChoose; a plain method would lose
   * its this. Choosing the current order again sends no request.
   */
  choose = (tag: PostOrder): void => {
    if (tag === this.tag) return
    this.#setTag(tag)
    void this.topicPostList.refresh()
  }

  override dispose(): void {
    this.topicPostList.dispose()
    super.dispose()
  }

  #setTag(tag: PostOrder): void {
    this.tag = tag
    this.notifyListeners()
  }

  #setTopic(topic: TopicItemBean | null): void {
    this.topicInfo = topic
    this.notifyListeners()
  }
}

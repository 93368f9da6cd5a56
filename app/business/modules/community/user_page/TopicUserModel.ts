/*
 * Loads a member's posts together with the data of the fan who is looking. Start registers the
 * listeners, runs both first loads and then decides on the avatar notice. One flag, raised by the
 * first successful load of posts, both keeps the report to a single one and lets that notice
 * through.
 */
import { TopicApi } from '#business/api/community/TopicApi.ts'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { type Life, serviceLocator } from '#platform'
import { whenBack } from '#system/utils/whenBack.ts'
import { dropDeletedPosts } from '../model/dropDeletedPosts.ts'
import { showAvatarRefusal } from './showAvatarRefusal.tsx'

/** A member's posts, and what the server knows of the fan who looks at them. */
export class TopicUserModel {
  readonly userPostList
  readonly #userId: string
  readonly #user = serviceLocator.get(UserModel)
  #hasLoaded = false

  constructor(userId: string) {
    this.#userId = userId
    this.userPostList = new ListState(
      pagedList(
        (page) => TopicApi.getUserPostList(userId, { page }),
        (posts) => posts,
        { untilEmpty: true, showsEmptyList: true, keyOf: ({ id }) => id },
      ),
      { onDataLoaded: () => this.#reportOpened() },
    )
  }

  /** Changes with the user model: a guest may log in here. */
  get isMe(): boolean {
    // Compared at each call, so it must not be stored: after a login the same page can turn into
    // the fan's own.
    return this.#userId === this.#user.userId
  }

  async start(life: Life): Promise<void> {
    dropDeletedPosts(life, this.userPostList, ({ id }) => id)
    whenBack(life, () => {
      void this.#user.refreshUserInfo()
      void this.userPostList.reload()
    })
    await Promise.all([this.#user.refreshUserInfo(), this.userPostList.refresh()])
    // Both loads have ended here. If the posts failed to load, the flag is still down and no
    // notice appears; nor does it on a page that the fan has left.
    if (this.#hasLoaded && !life.ended && this.#user.isShowVerifyPrompt) showAvatarRefusal(this.#user)
  }

  dispose(): void {
    this.userPostList.dispose()
  }

  #reportOpened(): void {
    // Reloads come through here too, and would count the visit again. The feed is 3 for the fan's
    // own page and 4 for another's, judged when the first posts arrive.
    if (this.#hasLoaded) return
    this.#hasLoaded = true
    PostListReporter.feed_from = this.isMe ? 3 : 4
    PostListReporter.reportAll(1)
  }
}

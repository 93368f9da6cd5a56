import type { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import { TopicHotModel } from '#business/model/community/TopicHotModel.ts'
import { PostSendReporter } from '#business/report/community/PostSendReporter.ts'
import { ImageUtils } from '#business/utils/ImageUtils.ts'
import { pickImages } from '#business/utils/pickImages.ts'
import { Draft } from '#common/draft/Draft.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { failureText, tellFailure } from '#common/http/tellFailure.ts'
import { rememberFan } from '#common/login/rememberFan.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { tellFileFailure } from '#common/ui/toast/tellFileFailure.ts'
import { fileEndingOf, localFiles, type PickedImage, serviceLocator } from '#platform'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'

export const maxImages = 9

interface Post {
  text: string
  /** The chosen topics' titles by id, in the order of the choice. Chosen again with a tap each, they alone are not kept. */
  topics: ReadonlyMap<number, string>
  images: readonly PickedImage[]
}

/** A post that a fan is writing. Nothing of it goes before the server has it all. */
export class TopicSendModel extends Draft<Post> {
  /** The fan has asked for the list of topics. */
  showsTopics = false
  readonly #waiting = new LoadingWidget()
  /** Where the server keeps pictures of which it has all. */
  readonly #filePaths = new WeakMap<readonly PickedImage[], string[]>()
  #isPublishing = false

  constructor() {
    super('post', { text: '', topics: new Map(), images: [] })
  }

  write = (text: string): void => this.change({ text })

  choose({ id, title }: Pick<TopicItemBean, 'id' | 'title'>): void {
    const { topics } = this.content
    if (id !== null && !topics.has(id)) this.change({ topics: new Map([...topics, [id, title ?? '']]) })
  }

  drop(topicId: number): void {
    this.change({ topics: new Map([...this.content.topics].filter(([id]) => id !== topicId)) })
  }

  showTopics = async (): Promise<void> => {
    this.showsTopics = true
    this.notifyListeners()
    const hot = serviceLocator.get(TopicHotModel)
    if (hot.hotTopicList.length > 0) return
    const result = await hot.loadCenterData()
    if (result.failed) tellFailure(result)
  }

  readonly pick = AsyncLimitCall.wrap2(async () => {
    const isSameFan = rememberFan()
    const picked = await pickImages({ max: maxImages, selected: this.content.images, camera: true })
    if (picked && isSameFan()) this.change({ images: picked })
  }, undefined)

  remove(image: PickedImage): void {
    this.change({ images: this.content.images.filter((each) => each !== image) })
  }

  /** Tells the fan how it went, and answers whether the post is out. */
  send = async (): Promise<boolean> => {
    if (this.content.text.trim() === '') {
      KToast.show('写点什么')
      return false
    }
    // Shows again what an earlier tap began and the fan has sent away.
    this.#waiting.show()
    return this.#sendOnce()
  }

  /** Whether the server has the post, which can't be given up then: the fan waits for the outcome. */
  waitForServer(): boolean {
    if (this.#isPublishing) this.#waiting.show()
    return this.#isPublishing
  }

  /** Answers whether that is still possible. */
  giveUp = (): boolean => {
    if (this.waitForServer()) return false
    this.forget()
    return true
  }

  readonly #sendOnce = AsyncLimitCall.wrap2(async () => {
    try {
      return await this.#send()
    } catch (error) {
      LogUtil.error({ tag: 'TopicSendModel', msg: `send(), ${error}` })
      await tellFileFailure('发帖失败')
      return false
    } finally {
      this.#isPublishing = false
      this.#waiting.close()
    }
  }, false)

  async #send(): Promise<boolean> {
    const { content } = this
    const { text, topics, images } = content
    const isSameFan = rememberFan()
    this.want(content)
    if (images.length > 0 && !this.#filePaths.has(images)) {
      const uploaded = await upload(images, () => this.isDisposed)
      // While the pictures were on their way the fan may have given the post up, or another one come.
      if (this.isDisposed) return false
      if (uploaded.data === null) {
        await tellFileFailure(failureText(uploaded, {}, '上传图片失败'))
        return false
      }
      if (!isSameFan()) return false
      this.#filePaths.set(images, uploaded.data)
    }
    const filePaths = this.#filePaths.get(images)?.join() ?? ''
    this.#isPublishing = true
    const topicIds = [...topics.keys()].join()
    const isSent = await this.sendOff(content, () =>
      TopicCenterModel.sendPost(topicIds, text, '1', filePaths),
    )
    if (isSent) PostSendReporter.reportAll(2, { photonum: images.length, topicnum: topics.size })
    return isSent
  }
}

async function upload(
  images: readonly PickedImage[],
  isGivenUp: () => boolean,
): Promise<HttpResult<string[]>> {
  const folder = `${await localFiles.directory('support')}/posttemp`
  const paths: string[] = []
  for (const [index, image] of images.entries()) {
    const path = `${folder}/${index}${fileEndingOf(image.name)}`
    const picture = await image.read()
    // The next post's may lie there by now.
    if (isGivenUp()) return new HttpResult()
    await localFiles.write(path, picture)
    paths.push(path)
  }
  return ImageUtils.uploadfile(paths)
}

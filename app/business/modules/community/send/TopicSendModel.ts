import type { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import { TopicHotModel } from '#business/model/community/TopicHotModel.ts'
import { PostSendReporter } from '#business/report/community/PostSendReporter.ts'
import { ImageUtils } from '#business/utils/ImageUtils.ts'
import { pickImages } from '#business/utils/pickImages.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier, fileEndingOf, localFiles, type PickedImage, serviceLocator } from '#platform'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'

export const maxImages = 9

/** What was neither sent nor given up, by its fan. */
const drafts = new Map<number | null, Pick<TopicSendModel, 'text' | 'topics' | 'images'>>()

/** A post that a fan is writing. Nothing of it goes before the server has it all. */
export class TopicSendModel extends ChangeNotifier {
  text = ''
  /** The chosen topics' titles by id, in the order of the choice. */
  topics: ReadonlyMap<number, string> = new Map()
  images: readonly PickedImage[] = []
  /** The fan has asked for the list of topics. */
  showsTopics = false
  readonly #waiting = new LoadingWidget()
  /** Where the server keeps pictures of which it has all. */
  readonly #filePaths = new WeakMap<readonly PickedImage[], string[]>()
  #isPublishing = false

  /** Goes on with what the fan was writing when a link, for example, took them away. */
  constructor() {
    super()
    Object.assign(this, drafts.get(LoginHelper.uid))
    drafts.delete(LoginHelper.uid)
  }

  override dispose(): void {
    super.dispose()
    // Who comes back before the server's answer must not send it twice.
    if (!this.#isPublishing) this.#keep()
  }

  #keep(): void {
    const { text, topics, images } = this
    if (!this.isEmpty) drafts.set(LoginHelper.uid, { text, topics, images })
  }

  #clear(): void {
    this.text = ''
    this.images = []
  }

  /** Topics are chosen again with a tap each: they alone are nothing to lose. */
  get isEmpty(): boolean {
    return this.text.trim() === '' && this.images.length === 0
  }

  write = (text: string): void => {
    const wasEmpty = this.text === ''
    this.text = text
    if (wasEmpty !== (text === '')) this.notifyListeners()
  }

  choose({ id, title }: Pick<TopicItemBean, 'id' | 'title'>): void {
    if (id === null || this.topics.has(id)) return
    this.topics = new Map([...this.topics, [id, title ?? '']])
    this.notifyListeners()
  }

  drop(topicId: number): void {
    this.topics = new Map([...this.topics].filter(([id]) => id !== topicId))
    this.notifyListeners()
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
    const picked = await pickImages({ max: maxImages, selected: this.images, camera: true })
    if (picked) this.#setImages(picked)
  }, undefined)

  remove(image: PickedImage): void {
    this.#setImages(this.images.filter((each) => each !== image))
  }

  #setImages(images: readonly PickedImage[]): void {
    this.images = images
    this.notifyListeners()
  }

  /** Tells the fan how it went, and answers whether the post is out. */
  send = async (): Promise<boolean> => {
    if (this.text.trim() === '') {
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
    this.#clear()
    return true
  }

  readonly #sendOnce = AsyncLimitCall.wrap2(async () => {
    try {
      return await this.#send()
    } catch (error) {
      LogUtil.error({ tag: 'TopicSendModel', msg: `send(), ${error}` })
      KToast.show('发帖失败')
      return false
    } finally {
      this.#isPublishing = false
      this.#waiting.close()
    }
  }, false)

  async #send(): Promise<boolean> {
    const { text, topics, images } = this
    if (images.length > 0 && !this.#filePaths.has(images)) {
      const uploaded = await upload(images)
      // The fan may have given the post up while its pictures were on their way.
      if (this.isDisposed) return false
      if (uploaded.data === null) {
        tellFailure(uploaded, {}, '上传图片失败')
        return false
      }
      this.#filePaths.set(images, uploaded.data)
    }
    const filePaths = this.#filePaths.get(images)?.join() ?? ''
    this.#isPublishing = true
    const isSent = await TopicCenterModel.sendPost([...topics.keys()].join(), text, '1', filePaths)
    if (isSent) {
      this.#clear()
      PostSendReporter.reportAll(2, { photonum: images.length, topicnum: topics.size })
    } else if (this.isDisposed) this.#keep()
    return isSent
  }
}

async function upload(images: readonly PickedImage[]): Promise<HttpResult<string[]>> {
  const folder = `${await localFiles.directory('support')}/posttemp`
  const paths: string[] = []
  for (const [index, image] of images.entries()) {
    const path = `${folder}/${index}${fileEndingOf(image.name)}`
    await localFiles.write(path, await image.read())
    paths.push(path)
  }
  return ImageUtils.uploadfile(paths)
}

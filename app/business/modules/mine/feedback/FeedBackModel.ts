import { FeedBackApi } from '#business/api/mine/FeedBackApi.ts'
import { Draft } from '#common/draft/Draft.ts'
import { type ContactWay, contactWays } from './contactWays.ts'

interface FeedBack {
  text: string
  contact: string
  contactWay: ContactWay
  /** The paths of the screenshots, each in its slot. */
  images: readonly (string | null)[]
}

/** What the fan has filled in so far. */
export class FeedBackModel extends Draft<FeedBack> {
  isChoosingWay = false

  constructor() {
    super('feedback', { text: '', contact: '', contactWay: contactWays[0], images: [null, null, null] })
  }

  /** What was typed for another way stays. */
  selectContactWay(contactWay: ContactWay): void {
    this.change({ contactWay })
    this.chooseWay(false)
  }

  chooseWay(isChoosing: boolean): void {
    this.isChoosingWay = isChoosing
    this.notifyListeners()
  }

  /** What must be mended before it can be sent; null when all is well. */
  get problem(): string | null {
    const { text, contactWay } = this.content
    if (text.trim() === '') return '反馈内容还未填写'
    const contact = this.content.contact.trim()
    if (contact === '') return '请填写您的联系方式'
    return contactWay.rule.test(contact) ? null : '请填写正确的联系方式'
  }

  /** Whether the feedback service took it. */
  submit(): Promise<boolean> {
    const { content } = this
    const { text, contact, contactWay, images } = content
    return this.sendOff(content, async () => {
      const way = `${contactWay.label}:${contact.trim()}`
      return (await FeedBackApi.feedBack(text.trim(), way, { pics: images }))?.code === 0
    })
  }
}

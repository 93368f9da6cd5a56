import { FeedBackApi } from '#business/api/mine/FeedBackApi.ts'
import { ChangeNotifier } from '#platform'
import { type ContactWay, contactWays } from './contactWays.ts'
import { prepareScreenshot } from './prepareScreenshot.ts'

/** A prepared screenshot. A new one of the same slot lies at the same path. */
interface Screenshot {
  path: string
}

/** What the fan has filled in so far. */
export class FeedBackModel extends ChangeNotifier {
  content = ''
  contact = ''
  selectedContactWay: ContactWay = contactWays[0]
  isChoosingWay = false
  readonly screenshots: (Screenshot | null)[] = [null, null, null]

  write(content: string): void {
    this.content = content
    this.notifyListeners()
  }

  /** What was typed for another way stays. */
  selectContactWay(way: ContactWay): void {
    this.selectedContactWay = way
    this.chooseWay(false)
  }

  chooseWay(isChoosing: boolean): void {
    this.isChoosingWay = isChoosing
    this.notifyListeners()
  }

  /** Whether the picture could be read; if not, the slot stays as it was. */
  async takeScreenshot(slot: number, picture: Blob): Promise<boolean> {
    const path = await prepareScreenshot(picture, slot)
    if (path === null) return false
    this.screenshots[slot] = { path }
    this.notifyListeners()
    return true
  }

  get isEmpty(): boolean {
    return this.content.trim() === '' && this.screenshots.every((screenshot) => screenshot === null)
  }

  /** What must be mended before it can be sent; null when all is well. */
  get problem(): string | null {
    if (this.content.trim() === '') return '反馈内容还未填写'
    const contact = this.contact.trim()
    if (contact === '') return '请填写您的联系方式'
    return this.selectedContactWay.rule.test(contact) ? null : '请填写正确的联系方式'
  }

  /** Whether the feedback service took it. */
  async submit(): Promise<boolean> {
    const contact = `${this.selectedContactWay.label}:${this.contact.trim()}`
    const pics = this.screenshots.map((screenshot) => screenshot?.path ?? null)
    const result = await FeedBackApi.feedBack(this.content.trim(), contact, { pics })
    return result?.code === 0
  }
}

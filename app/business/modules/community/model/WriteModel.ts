import { Draft } from '#common/draft/Draft.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { keyboard, type Life } from '#platform'

interface Options {
  /** Names what the text answers, among all that a fan can write on. */
  about: string
  /** Answers whether the server took the text. */
  send: (text: string) => Promise<boolean>
  onKeyboard?: (isShown: boolean) => void
  /** Runs after each attempt. */
  onSent?: () => void
}

/** What a fan writes at a page's foot. */
export class WriteModel extends Draft<{ text: string }> {
  isKeyboardShown = false
  isSending = false
  readonly #options: Options

  constructor(options: Options) {
    super(options.about, { text: '' })
    this.#options = options
  }

  get text(): string {
    return this.content.text
  }

  override start(life: Life): void {
    super.start(life)
    const follow = (height: number) => {
      if (height > 0 === this.isKeyboardShown) return
      this.isKeyboardShown = height > 0
      this.#options.onKeyboard?.(this.isKeyboardShown)
      this.notifyListeners()
    }
    life.onEnd(keyboard.onChange(follow))
  }

  write = (text: string): void => this.change({ text })

  /** One text at a time. Answers whether it went out. */
  send = async (): Promise<boolean> => {
    if (this.isSending) return false
    const { content, text } = this
    let isSent = false
    if (text.trim() === '') KToast.show('你需要写点东西')
    else {
      this.isSending = true
      this.notifyListeners()
      isSent = await this.sendOff(content, () => this.#options.send(text))
      this.isSending = false
      this.notifyListeners()
    }
    this.#options.onSent?.()
    return isSent
  }
}

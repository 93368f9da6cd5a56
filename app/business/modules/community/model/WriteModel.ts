import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier, keyboard, type Life } from '#platform'

interface Options {
  /** Answers whether the server took the text. */
  send: (text: string) => Promise<boolean>
  onKeyboard?: (isShown: boolean) => void
  /** Runs after each attempt. */
  onSent?: () => void
}

/** What a fan writes at a page's foot. It stays until the server has it. */
export class WriteModel extends ChangeNotifier {
  text = ''
  isKeyboardShown = false
  isSending = false
  readonly #options: Options

  constructor(options: Options) {
    super()
    this.#options = options
  }

  start(life: Life): void {
    const follow = (height: number) => {
      if (height > 0 === this.isKeyboardShown) return
      this.isKeyboardShown = height > 0
      this.#options.onKeyboard?.(this.isKeyboardShown)
      this.notifyListeners()
    }
    life.onEnd(keyboard.onChange(follow))
  }

  write = (text: string): void => {
    this.text = text
    this.notifyListeners()
  }

  /** One text at a time. Answers whether it went out. */
  send = async (): Promise<boolean> => {
    if (this.isSending) return false
    const { text } = this
    let isSent = false
    if (text.trim() === '') KToast.show('你需要写点东西')
    else {
      this.#setSending(true)
      isSent = await this.#options.send(text)
      this.#setSending(false)
      // What was written meanwhile is another text.
      if (isSent && this.text === text) this.write('')
    }
    this.#options.onSent?.()
    return isSent
  }

  #setSending(isSending: boolean): void {
    this.isSending = isSending
    this.notifyListeners()
  }
}

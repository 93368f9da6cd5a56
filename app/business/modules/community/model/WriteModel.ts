import { LoginHelper } from '#common/login/LoginHelper.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { ChangeNotifier, keyboard, type Life } from '#platform'

interface Options {
  /** Names what the text answers, among all that a fan can write on. */
  about: string
  /** Answers whether the server took the text. */
  send: (text: string) => Promise<boolean>
  onKeyboard?: (isShown: boolean) => void
  /** Runs after each attempt. */
  onSent?: () => void
}

/** What nobody has sent yet, by the fan and by what it answers. */
const drafts = new Map<string, string>()
const keyOf = (about: string) => `${LoginHelper.uid} ${about}`

/** What a fan writes at a page's foot. It stays until the server has it, also for a fan who leaves and comes back. */
export class WriteModel extends ChangeNotifier {
  text = ''
  isKeyboardShown = false
  isSending = false
  readonly #options: Options
  #about = ''

  constructor(options: Options) {
    super()
    this.#options = options
    this.turnTo(options.about)
  }

  /** Puts the text aside and goes on with the one that answers this. */
  turnTo(about: string): void {
    this.#about = about
    this.text = drafts.get(keyOf(about)) ?? ''
    this.notifyListeners()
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
    drafts.set(keyOf(this.#about), text)
    this.notifyListeners()
  }

  /** One text at a time. Answers whether it went out. */
  send = async (): Promise<boolean> => {
    if (this.isSending) return false
    let isSent = false
    if (this.text.trim() === '') KToast.show('你需要写点东西')
    else {
      this.isSending = true
      this.notifyListeners()
      isSent = await this.#send(this.text, this.#about)
      this.isSending = false
      // Shows what was written meanwhile, if anything.
      this.turnTo(this.#about)
    }
    this.#options.onSent?.()
    return isSent
  }

  /** Who comes back before the answer doesn't find the text, and so can't send it twice. */
  async #send(text: string, about: string): Promise<boolean> {
    drafts.delete(keyOf(about))
    const isSent = await this.#options.send(text)
    if (!isSent && !drafts.has(keyOf(about))) drafts.set(keyOf(about), text)
    return isSent
  }
}

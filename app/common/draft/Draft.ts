import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login } from '#login'
import { ChangeNotifier } from '#platform'

interface Written {
  text: string
  /** Null where one could be. */
  images?: readonly unknown[]
}

interface Kept {
  content: Written
  /** Until the server has answered, only the page that sends it shows it: nobody is to send it twice. */
  sender: object | null
}

/** By the account, null for a guest, and by what it is about. */
const keptByFan = new Map<number | null, Map<string, Kept>>()
const changes = new ChangeNotifier()

/** What the fan who is here has half-written. A guest's goes with them into their account. */
function own(): Map<string, Kept> {
  const fan = LoginHelper.isAccountLogin ? LoginHelper.uid : null
  const kept = keptByFan.get(fan) ?? new Map<string, Kept>()
  keptByFan.set(fan, kept)
  const guests = keptByFan.get(null)
  if (fan === null || !guests) return kept
  for (const [about, each] of guests) if (!isEmpty(each.content) || !kept.has(about)) kept.set(about, each)
  keptByFan.delete(null)
  return kept
}

Login.fanChange.addListener(() => {
  own()
  changes.notifyListeners()
})

const isEmpty = ({ text, images = [] }: Written) =>
  text.trim() === '' && images.every((image) => image === null)

/**
 * What a fan writes, until the server has it or they give it up. It outlives its page, and is theirs alone: another
 * account finds the page empty.
 */
export class Draft<Content extends Written> extends ChangeNotifier {
  #about: string
  readonly #blank: Content
  readonly #stopListening = changes.addListener(() => this.notifyListeners())

  /** `about` names it among all that a fan can write. */
  constructor(about: string, blank: Content) {
    super()
    this.#about = about
    this.#blank = blank
  }

  override dispose(): void {
    this.#stopListening()
    super.dispose()
  }

  get #kept(): Kept | null {
    const kept = own().get(this.#about)
    return kept && (kept.sender === null || kept.sender === this) ? kept : null
  }

  get content(): Content {
    return (this.#kept?.content as Content | undefined) ?? this.#blank
  }

  /** There is nothing to lose. */
  get isEmpty(): boolean {
    return isEmpty(this.content)
  }

  /** Puts it aside and goes on with what is about this. */
  turnTo(about: string): void {
    this.#about = about
    this.notifyListeners()
  }

  change(part: Partial<Content>): void {
    own().set(this.#about, { content: { ...this.content, ...part }, sender: null })
    changes.notifyListeners()
  }

  forget(): void {
    if (this.#kept) own().delete(this.#about)
    changes.notifyListeners()
  }

  /** Forgets it once it is sent, but not what was written meanwhile. */
  protected async sendOff(send: () => Promise<boolean>): Promise<boolean> {
    const about = this.#about
    const sent = this.#kept
    if (sent) sent.sender = this
    try {
      const isSent = await send()
      // By now it may lie with the account that a guest has logged in with.
      if (isSent) for (const kept of keptByFan.values()) if (kept.get(about) === sent) kept.delete(about)
      return isSent
    } finally {
      if (sent) sent.sender = null
      changes.notifyListeners()
    }
  }
}

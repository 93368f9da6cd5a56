import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login } from '#login'
import { ChangeNotifier, type Life } from '#platform'

interface Written {
  text: string
  /** Where the fan wants to be answered, if that is asked. */
  contact?: string
  /** Null where one could be. */
  images?: readonly unknown[]
}

interface Kept {
  /** The account's uid, null for a guest. */
  fan: number | null
  about: string
  content: Written
  /** Until the server has answered, only the page that sends it shows it: nobody is to send it twice. */
  sender: object | null
  /** The fan has tapped "send": also as somebody who logs in on the way they go on with this one. */
  isWanted: boolean
}

/** What comes first is shown, until it is sent or given up. */
let all: Kept[] = []
const changes = new ChangeNotifier()

const isEmpty = ({ text, contact = '', images = [] }: Written) =>
  (text + contact).trim() === '' && images.every((image) => image === null)

const fanHere = () => (LoginHelper.isAccountLogin ? LoginHelper.uid : null)

/** What the fan who is here has half-written. A guest's goes with them into their account, behind what that has. */
function own(): Kept[] {
  const fan = fanHere()
  if (fan !== null && all.some((kept) => kept.fan === null)) {
    const rank = ({ fan, isWanted, content }: Kept) =>
      Number(fan === null && !isWanted) + 2 * Number(isEmpty(content))
    all.sort((a, b) => rank(a) - rank(b))
    for (const kept of all) kept.fan ??= fan
  }
  return all.filter((kept) => kept.fan === fan)
}

function drop(dropped: Kept | undefined): void {
  all = all.filter((kept) => kept !== dropped)
}

Login.fanChange.addListener(() => {
  own()
  changes.notifyListeners()
})

/**
 * What a fan writes, until the server has it or they give it up. It outlives its page, and is theirs alone: another
 * account finds the page empty.
 */
export class Draft<Content extends Written> extends ChangeNotifier {
  #about: string
  readonly #blank: Content

  /** `about` names it among all that a fan can write. */
  constructor(about: string, blank: Content) {
    super()
    this.#about = about
    this.#blank = blank
  }

  /** From now on its views follow it. */
  start(life: Life): void {
    let shown = this.content
    const follow = () => {
      if (shown === this.content) return
      shown = this.content
      this.notifyListeners()
    }
    life.onEnd(changes.addListener(follow))
  }

  override dispose(): void {
    super.dispose()
    this.#dropEmpty()
    changes.notifyListeners()
  }

  get #kept(): Kept | undefined {
    return own().find(({ about, sender }) => about === this.#about && (sender === null || sender === this))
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
    this.#dropEmpty()
    this.#about = about
    changes.notifyListeners()
  }

  /** One that stayed would hide what couldn't be sent before it. */
  #dropEmpty(): void {
    all = all.filter(({ about, content }) => about !== this.#about || !isEmpty(content))
  }

  change(part: Partial<Content>): void {
    const content = { ...this.content, ...part }
    drop(this.#kept)
    all.unshift({ fan: fanHere(), about: this.#about, content, sender: null, isWanted: false })
    changes.notifyListeners()
  }

  forget(): void {
    drop(this.#kept)
    changes.notifyListeners()
  }

  /** Comes first of all that is done to send it. */
  protected want(content: Content): Kept | undefined {
    const wanted = all.find((kept) => kept.content === content)
    if (wanted) wanted.isWanted = true
    return wanted
  }

  /** Forgets the content once it is sent, but not what was written meanwhile. */
  protected async sendOff(content: Content, send: () => Promise<boolean>): Promise<boolean> {
    const sent = this.want(content)
    if (sent) sent.sender = this
    try {
      const isSent = await send()
      if (isSent) drop(sent)
      return isSent
    } finally {
      if (sent) sent.sender = null
      changes.notifyListeners()
    }
  }
}

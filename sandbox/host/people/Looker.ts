/*
 * Keeps the current state of the simulated phone in plain fields and tells its listeners after a
 * change, so that the views redraw. The host reaches it as its person: a question or an album
 * becomes an entry here, and the promise handed back settles when a view calls that entry's
 * answer. Calls watched on the host land in the traffic list. Focus and pointer events on the
 * document drive the host's keyboard height.
 */
import { ChangeNotifier, type PickedImage, type PickOptions, saveThroughBrowser } from '#platform'
import type { HostCall, Person, Question, SandboxHost } from '../SandboxHost.ts'

export interface Asked {
  id: number
  question: Question<unknown>
  answer: (value: unknown) => void
}

/** The phone's album lies open. */
export interface Picking {
  options: PickOptions
  answer: (chosen: PickedImage[] | null) => void
}

export type Field = HTMLInputElement | HTMLTextAreaElement

export interface Seen extends HostCall {
  id: number
  /** Null while the host is still thinking. */
  reply: string | null
  failed: boolean
}

/** What the person before the screen sees of the phone. */
export class Looker extends ChangeNotifier implements Person {
  readonly host: SandboxHost
  questions: Asked[] = []
  picking: Picking | null = null
  notes: { id: number; text: string }[] = []
  traffic: Seen[] = []
  /** The phone shows its home screen; a closed app starts anew from there. */
  away: 'closed' | 'background' | null = null
  /**
   * One counter serves questions, notes and traffic, so an id is never shared between these lists.
   */
  #ids = 0
  #isPressed = false

  constructor(host: SandboxHost) {
    super()
    this.host = host
    host.person = this
    host.watch((call, reply) => this.#note(call, reply))
    for (const part of [
      host.network,
      host.visibility,
      host.statusBarStyle,
      host.systemBars,
      host.orientations,
      host.keyboardHeight,
    ]) {
      part.onChange(() => this.notifyListeners())
    }
    document.addEventListener('focusin', () => this.#type())
    // A tap on the field that is in use already brings the keyboard back.
    document.addEventListener('click', ({ target }) => target === this.field && this.#type())
    // The tap that takes the focus away ends where it began: only then does the page grow again.
    const stopTyping = () => setTimeout(() => !this.#isPressed && !this.field && host.keyboardHeight.set(0))
    document.addEventListener('focusout', stopTyping)
    for (const name of ['pointerdown', 'pointerup', 'pointercancel']) {
      const note = () => {
        this.#isPressed = name === 'pointerdown'
        stopTyping()
      }
      // Listening in the capture phase, the document hears of the pointer even when a handler
      // further in stops the event.
      document.addEventListener(name, note, true)
    }
  }

  ask<T>(question: Question<T>): Promise<T> {
    return new Promise((resolve) => {
      const id = ++this.#ids
      const answer = (value: unknown) => {
        // The question leaves the list before the promise resolves, so its sheet is already on the
        // way out when the asker goes on.
        this.questions = this.questions.filter((asked) => asked.id !== id)
        this.notifyListeners()
        resolve(value as T)
      }
      this.questions = [...this.questions, { id, question, answer }]
      this.notifyListeners()
    })
  }

  pick(options: PickOptions): Promise<PickedImage[] | null> {
    return new Promise((resolve) => {
      const answer = (chosen: PickedImage[] | null) => {
        this.picking = null
        this.notifyListeners()
        resolve(chosen)
      }
      this.picking = { options, answer }
      this.notifyListeners()
    })
  }

  async give(file: Blob, name: string): Promise<void> {
    saveThroughBrowser(new File([file], name))
    this.see(`已交给浏览器：${name}`)
  }

  see(text: string, seconds = 3): void {
    const note = { id: ++this.#ids, text }
    this.notes = [...this.notes, note]
    this.notifyListeners()
    setTimeout(() => {
      this.notes = this.notes.filter((each) => each !== note)
      this.notifyListeners()
    }, seconds * 1000)
  }

  leave(): void {
    this.away = 'closed'
    this.notifyListeners()
  }

  goHome(): void {
    // Nothing is notified here directly: the change of visibility reaches the listeners through
    // the constructor's subscription, so away has to be set first.
    this.away = 'background'
    this.host.visibility.set('background')
  }

  /** A tap on the app's icon. */
  comeBack(): void {
    // A reload doesn't stop the running script, so the lines below still run in the old page.
    if (this.away === 'closed') location.reload()
    this.away = null
    this.host.visibility.set('foreground')
  }

  /** The app's field that is in use. */
  get field(): Field | null {
    const focused = document.activeElement
    const isText =
      focused instanceof HTMLTextAreaElement ||
      (focused instanceof HTMLInputElement &&
        !/^(button|checkbox|file|radio|range|submit)$/.test(focused.type))
    return isText && !focused.readOnly && focused.inputMode !== 'none' ? focused : null
  }

  #type(): void {
    // Without a usable field the height stays as it is; lowering it is left to stopTyping.
    if (this.field) this.host.keyboardHeight.set(this.host.platform === 'ios' ? 336 : 270)
  }

  async #note(call: HostCall, reply: Promise<unknown>): Promise<void> {
    const seen: Seen = { ...call, id: ++this.#ids, reply: null, failed: false }
    // Keeps the latest 300 calls: with 300 in the list, the oldest goes as this one comes. The
    // entry itself is changed later, when its reply is known.
    this.traffic = [...this.traffic.slice(-299), seen]
    this.notifyListeners()
    try {
      // A reply of undefined is noted as null, because JSON.stringify would give no text for it. A
      // value that can't be written as JSON ends in the catch and counts as failed.
      seen.reply = JSON.stringify((await reply) ?? null)
    } catch (error) {
      seen.reply = String(error)
      seen.failed = true
    }
    this.notifyListeners()
  }
}

import { ChangeNotifier, saveThroughBrowser } from '#platform'
import type { HostCall, Person, Question, SandboxHost } from '../SandboxHost.ts'

export interface Asked {
  id: number
  question: Question<unknown>
  answer: (value: unknown) => void
}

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
  notes: { id: number; text: string }[] = []
  traffic: Seen[] = []
  /** The phone shows its home screen; a closed app starts anew from there. */
  away: 'closed' | 'background' | null = null
  #ids = 0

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
    ]) {
      part.onChange(() => this.notifyListeners())
    }
  }

  ask<T>(question: Question<T>): Promise<T> {
    return new Promise((resolve) => {
      const id = ++this.#ids
      const answer = (value: unknown) => {
        this.questions = this.questions.filter((asked) => asked.id !== id)
        this.notifyListeners()
        resolve(value as T)
      }
      this.questions = [...this.questions, { id, question, answer }]
      this.notifyListeners()
    })
  }

  async give(file: Blob, name: string): Promise<void> {
    saveThroughBrowser(new File([file], name))
    this.see(`已交给浏览器：${name}`)
  }

  see(text: string): void {
    const note = { id: ++this.#ids, text }
    this.notes = [...this.notes, note]
    this.notifyListeners()
    setTimeout(() => {
      this.notes = this.notes.filter((each) => each !== note)
      this.notifyListeners()
    }, 3000)
  }

  leave(): void {
    this.away = 'closed'
    this.notifyListeners()
  }

  goHome(): void {
    this.away = 'background'
    this.host.visibility.set('background')
  }

  /** A tap on the app's icon. */
  comeBack(): void {
    if (this.away === 'closed') location.reload()
    this.away = null
    this.host.visibility.set('foreground')
  }

  async #note(call: HostCall, reply: Promise<unknown>): Promise<void> {
    const seen: Seen = { ...call, id: ++this.#ids, reply: null, failed: false }
    this.traffic = [...this.traffic.slice(-299), seen]
    this.notifyListeners()
    try {
      seen.reply = JSON.stringify((await reply) ?? null)
    } catch (error) {
      seen.reply = String(error)
      seen.failed = true
    }
    this.notifyListeners()
  }
}

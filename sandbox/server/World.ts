import type { Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { hasPast } from './catalog/newcomer.ts'

/** The endpoints of one area of the server. */
export type Area = (server: Hono, world: World) => void

export interface ReceivedRequest {
  method: string
  path: string
  /** Query and form fields in the order they came. */
  query: [string, string][]
  body: string
  headers: Record<string, string>
}

/** What a path does instead of answering as it should. */
export interface Fault {
  path: string
  method?: string
  /** Answer with this HTTP status, and `body` when given. */
  status?: number
  /** The answer's text, sent as it is; garbage is welcome. */
  body?: string
  /** What the body is; plain text unless given. */
  type?: string
  /** Answer the usual envelope with this code, no data and `msg`. */
  code?: number
  msg?: string
  /** Answers only when the held answers are let go, if ever; with nothing else set the true answer then comes. */
  held?: boolean
  /** First does what was asked for: its answer alone is lost. */
  acts?: boolean
  /** How many requests it meets; all of them unless given. */
  times?: number
}

/** A fan as the server knows them. What an area remembers of a fan lives in its own `state`. */
export class Fan {
  readonly id: number
  readonly token: string
  /** Logged in with QQ, WeChat or a phone; a device login is not an account. */
  readonly isAccount: boolean
  nickname: string
  avatar: string
  energy = 1280
  coins = 66.5
  readonly #state = new Map<unknown, unknown>()

  constructor(id: number, token: string, isAccount: boolean) {
    this.id = id
    this.token = token
    this.isAccount = isAccount
    this.avatar = isAccount ? 'media:fan-avatar.webp' : ''
    this.nickname = isAccount ? `港湾来信${id}` : `游客${id}`
  }

  /** The fan's part of an area's state, made on its first use: `fan.state(newAlarms)`. */
  state<T>(make: () => T): T {
    if (!this.#state.has(make)) this.#state.set(make, make())
    return this.#state.get(make) as T
  }

  get balances() {
    return [
      { type: 'energy', balance: this.energy },
      { type: 'coin', balance: this.coins },
    ]
  }

  /** Pays, or answers false and takes nothing. */
  pay(type: 'energy' | 'coin', amount: number): boolean {
    const balance = type === 'energy' ? this.energy : this.coins
    if (balance < amount) return false
    if (type === 'energy') this.energy -= amount
    else this.coins = Math.round((this.coins - amount) * 100) / 100
    return true
  }
}

/** One server with its own fans and state; every test file talks to a world of its own. */
export class World {
  readonly name: string
  readonly requests: ReceivedRequest[] = []
  faults: Fault[] = []
  readonly #held: (() => void)[] = []
  readonly #fans = new Map<string, Fan>()
  readonly #state = new Map<unknown, unknown>()

  constructor(name: string) {
    this.name = name
  }

  hold(): Promise<void> {
    return new Promise((letGo) => this.#held.push(letGo))
  }

  letGo(): void {
    for (const fault of this.faults) fault.held = false
    for (const letGo of this.#held.splice(0)) letGo()
  }

  /** The worlds that measurements run in are fuller: `?world=bench` shows one. */
  get isBench(): boolean {
    return this.name.startsWith('bench')
  }

  /** Answers the token's fan, so a fan's account outlives a restart of the server. */
  fanOf(token: string): Fan {
    let fan = this.#fans.get(token)
    if (!fan) {
      fan = new Fan(10001 + this.#fans.size, token, !token.startsWith('device-'))
      if (!hasPast(fan)) Object.assign(fan, { energy: 15, coins: 0 })
      this.#fans.set(token, fan)
    }
    return fan
  }

  /** Whose request this is; without a token the request ends with 401. */
  fan(c: Context): Fan {
    const token = c.req.header('authorization')
    if (!token) throw new HTTPException(401, { res: new Response('', { status: 401 }) })
    return this.fanOf(token)
  }

  state<T>(make: () => T): T {
    if (!this.#state.has(make)) this.#state.set(make, make())
    return this.#state.get(make) as T
  }
}

import {
  type ConnectionKind,
  copyThroughBrowser,
  type DeviceInformation,
  HostError,
  type HostMethodHandler,
  type HostPort,
  type LifecycleState,
  localFiles,
  type PickedImage,
  type PickOptions,
  type Platform,
  type ScreenOrientations,
  type StatusBarStyle,
} from '#platform'
import { album } from './album.ts'
import { asText } from './asText.ts'
import { channels } from './channels/channels.ts'

export interface HostCall {
  channel: string
  method: string
  args: unknown
}

/** What the phone asks the person who holds it. */
export interface Question<T> {
  title: string
  text?: string
  /** The agreeing one first. */
  choices: readonly { label: string; value: T }[]
  /** The answer where no person looks on, as in tests. */
  otherwise: T
  /** Answers itself after so many seconds, counted down before the person's eyes. */
  countdown?: { seconds: number; value: T }
  /** Takes the whole screen instead of its lower part. */
  fullScreen?: boolean
  /** Paths of stored files that are seen or heard until the answer. */
  plays?: { picture?: string; sound?: string; video?: string }
}

/** The person before the screen: answers questions and takes files. */
export interface Person {
  ask<T>(question: Question<T>): Promise<T>
  give(file: Blob, name: string): Promise<void>
  see(what: string, seconds?: number): void
  /** Chooses pictures; a person without this takes those that are laid out. */
  pick?(options: PickOptions): Promise<PickedImage[] | null>
  /** The app has closed. */
  leave(): void
}

type Watcher = (call: HostCall, reply: Promise<unknown>) => void
type Answer = (args: unknown, host: SandboxHost) => unknown

/** So many of the app's calls are remembered. */
const remembered = 1000

/** One channel of the phone: its name and how it answers each method. */
export interface Channel {
  name: string
  methods: Record<string, Answer>
}

const devices: Partial<Record<Platform, DeviceInformation>> = {
  android: { platform: 'android', manufacturer: 'Gangwan', model: 'GW-10', release: '10', sdkLevel: 29 },
  ios: { platform: 'ios', name: '港湾手机', model: 'iPhone', systemName: 'iOS', systemVersion: '16.4' },
}

/** Something that changes and tells who listens. */
class Changing<T> {
  value: T
  readonly #listeners = new Set<(value: T) => void>()

  constructor(value: T) {
    this.value = value
  }

  readonly onChange = (listener: (value: T) => void) => {
    this.#listeners.add(listener)
    return () => void this.#listeners.delete(listener)
  }

  set(value: T): void {
    if (value === this.value) return
    this.value = value
    for (const listener of [...this.#listeners]) listener(value)
  }
}

/** Stands in for the phone: answers the app's calls, keeps their log, and lets tests and people act as the device. */
export class SandboxHost implements HostPort {
  readonly platform: Platform
  /** What the app called lately, in order. */
  readonly traffic: HostCall[] = []
  person: Person | null = null
  /** The browser's own unless a test brings another. */
  protectedStorage?: HostPort['protectedStorage']
  readonly #replies = new WeakMap<HostCall, Promise<unknown>>()
  #watcher: Watcher = () => {}
  readonly #answers = new Map<string, Answer>()
  readonly #handlers = new Map<string, HostMethodHandler>()
  readonly #listeners = new Map<string, Set<(event: unknown) => void>>()
  #onBack: (() => boolean)[] = []
  #covers = 0
  /** Where the app was before it was covered. */
  #beneath: LifecycleState = 'foreground'
  readonly #memory: Pick<Storage, 'getItem' | 'setItem'>

  /** What the phone remembers is gone with it unless a storage is given. */
  constructor(platform: Platform = 'android', memory?: Storage) {
    this.platform = platform
    const texts = new Map<string, string>()
    this.#memory = memory ?? {
      getItem: (key) => texts.get(key) ?? null,
      setItem: (key, text) => void texts.set(key, text),
    }
    this.keyboardHeight.onChange((height) =>
      document.documentElement.style.setProperty('--inset-keyboard', `${height}px`),
    )
    for (const { name, methods } of channels) {
      for (const [method, answer] of Object.entries(methods)) this.answer(name, method, answer)
    }
  }

  invoke(channel: string, method: string, args: unknown = null): Promise<unknown> {
    const sent = asText(args)
    return this.#log(channel, method, sent, () => this.#reply(`${channel} ${method}`, sent))
  }

  async #reply(method: string, args: unknown): Promise<unknown> {
    const answer = this.#answers.get(method)
    if (!answer) throw HostError.notImplemented(method)
    return asText(await answer(args, this))
  }

  setHandler(channel: string, handler: HostMethodHandler | null): void {
    if (handler) this.#handlers.set(channel, handler)
    else this.#handlers.delete(channel)
  }

  listen(channel: string, args: unknown, onEvent: (event: unknown) => void): () => void {
    this.#log(channel, 'listen', asText(args))
    const listeners = this.#listeners.get(channel) ?? new Set()
    this.#listeners.set(channel, listeners.add(onEvent))
    return () => listeners.delete(onEvent)
  }

  /** The channels on which the app hears the phone. */
  get heardChannels(): string[] {
    return [...this.#handlers.keys(), ...this.#listeners.keys()]
  }

  /** Replaces the answer to one method. */
  answer(channel: string, method: string, answer: Answer): void {
    this.#answers.set(`${channel} ${method}`, answer)
  }

  emit(channel: string, event: unknown): void {
    for (const listener of [...(this.#listeners.get(channel) ?? [])]) listener(asText(event))
  }

  /** Calls the app as the phone would. */
  async call(channel: string, method: string, args: unknown = null): Promise<unknown> {
    const handler = this.#handlers.get(channel)
    if (!handler) throw HostError.notImplemented(`${channel} ${method}`)
    return asText(await handler(method, asText(args)))
  }

  /** The calls of one method, or of a whole channel. */
  calls(channel: string, method?: string): HostCall[] {
    return this.traffic.filter(
      (call) => call.channel === channel && (method === undefined || call.method === method),
    )
  }

  /** Keeps what the phone itself knows, such as its alarms, over restarts of the app. */
  remember(key: string, value: unknown): void {
    this.#memory.setItem(`phone/${key}`, JSON.stringify(value))
  }

  /** Null when nothing was remembered. */
  recall(key: string): unknown {
    return JSON.parse(this.#memory.getItem(`phone/${key}`) ?? 'null')
  }

  /** Asks the person before the screen; where there is none, the question answers itself. */
  async ask<T>(question: Question<T>): Promise<T> {
    return this.person ? this.person.ask(question) : question.otherwise
  }

  /** Lies over the app, as an alarm or a call does, until the work has ended: the app is in the background. */
  async cover<T>(work: () => Promise<T>): Promise<T> {
    if (this.#covers++ === 0) this.#beneath = this.visibility.value
    this.visibility.set('background')
    try {
      return await work()
    } finally {
      if (--this.#covers === 0) this.visibility.set(this.#beneath)
    }
  }

  /** Takes a file out of the app, as an album or another app would; false when it isn't there. */
  async take(path: string, name = path.split('/').at(-1) ?? path): Promise<boolean> {
    if (!(await localFiles.stat(path))) return false
    await this.person?.give(await localFiles.read(path), name)
    return true
  }

  /** Lets the person see a file of the app; false when it isn't there. */
  async show(path: string, text: string): Promise<boolean> {
    if (!(await localFiles.stat(path))) return false
    this.person?.see(text)
    return true
  }

  /** Puts a file into the server's object store. */
  async upload(localPath: string, objectPath: string): Promise<void> {
    const address = `${window.xinggang?.settings?.apiHost}/objects/${objectPath.replace(/^\//, '')}`
    const { ok, status } = await this.fetch(address, {
      method: 'PUT',
      body: await localFiles.read(localPath),
    })
    if (!ok) throw new HostError(String(status), 'The object store refused the file')
  }

  readonly sharing = {
    shareFile: async (path: string) => void (await this.take(path)),
    saveToAlbum: (path: string): Promise<unknown> => this.take(path),
  }

  readonly network = new Changing<ConnectionKind>('wifi')
  readonly connection = { kind: async () => this.network.value, onChange: this.network.onChange }

  readonly visibility = new Changing<LifecycleState>('foreground')
  readonly lifecycle = { state: () => this.visibility.value, onChange: this.visibility.onChange }

  readonly statusBarStyle = new Changing<StatusBarStyle>('dark')
  readonly systemBars = new Changing(true)
  readonly orientations = new Changing<ScreenOrientations>('any')
  readonly display = {
    showSystemBars: (shown: boolean) => this.systemBars.set(shown),
    allowOrientations: async (orientations: ScreenOrientations) => this.orientations.set(orientations),
    setStatusBarStyle: (style: StatusBarStyle) => this.statusBarStyle.set(style),
  }

  readonly keyboardHeight = new Changing(0)
  readonly keyboard = { height: () => this.keyboardHeight.value, onChange: this.keyboardHeight.onChange }

  readonly links = {
    canOpen: async (url: string) => /^[a-z][a-z0-9+.-]*:/i.test(url) && !/^javascript:/i.test(url),
    open: async (url: string) => {
      this.#log('links', 'open', url)
      if (!(await this.links.canOpen(url))) return false
      this.person?.see(`打开 ${url}`)
      return true
    },
  }

  readonly clipboard = {
    write: async (text: string) => {
      this.#log('clipboard', 'write', text)
      return this.person ? copyThroughBrowser(text) : true
    },
  }

  /** Names of the album's pictures that are chosen where no person looks on; null leaves the picker. */
  chosenImages: readonly string[] | null = ['lanlan-portrait.webp']
  readonly imagePicker = {
    pick: async (options: PickOptions): Promise<PickedImage[] | null> => {
      const { max, selected = [], camera = false, onTooMany } = options
      this.#log('imagePicker', 'pick', { max, selected: selected.map(({ name }) => name), camera })
      if (this.person?.pick) return this.person.pick(options)
      const chosen = this.chosenImages?.map((name) => album.find((image) => image.name === name)!) ?? null
      if (chosen && chosen.length > max) onTooMany?.()
      return chosen?.slice(0, max) ?? null
    },
  }

  readonly backButton = {
    onBack: (listener: () => boolean) => {
      this.#onBack.push(listener)
      return () => {
        this.#onBack = this.#onBack.filter((each) => each !== listener)
      }
    },
  }

  /**
   * Presses the phone's back button, which hides the keyboard first; what the app doesn't handle leaves it. On an iPhone
   * it is a swipe from the left edge, which does neither.
   */
  pressBack(): void {
    const isButton = this.platform !== 'ios'
    if (isButton && this.keyboardHeight.value > 0) this.keyboardHeight.set(0)
    else if (!this.#onBack.some((listener) => listener()) && isButton) this.leaveApp()
  }

  leaveApp(): void {
    this.#log('app', 'leave', null)
    this.visibility.set('background')
    this.person?.leave()
  }

  async deviceInformation(): Promise<DeviceInformation> {
    const device = devices[this.platform]
    if (!device) throw HostError.notImplemented('deviceInformation')
    return device
  }

  async packageInformation() {
    return { packageName: 'com.vendra.quillfern', version: '1.0.0' }
  }

  /** Requests end where the phone has no network. A text message comes with the answer to what made the server send it. */
  async fetch(url: string, init: RequestInit): Promise<Response> {
    if (this.network.value === 'none') throw new TypeError('Failed to fetch')
    const answer = await fetch(url, init)
    const message = answer.headers.get('x-text-message')
    if (message) this.person?.see(decodeURIComponent(message), 15)
    return answer
  }

  /** Tells of every call, those remembered included, with its reply. */
  watch(watcher: Watcher): void {
    this.#watcher = watcher
    for (const call of this.traffic) watcher(call, this.#replies.get(call)!)
  }

  // Answers a promise of its own, so that a watcher's care doesn't hide a failure from the app.
  async #log(
    channel: string,
    method: string,
    args: unknown,
    answer: () => Promise<unknown> = async () => null,
  ): Promise<unknown> {
    const call = { channel, method, args }
    this.traffic.push(call)
    if (this.traffic.length > remembered) this.traffic.shift()
    const reply = answer()
    this.#replies.set(call, reply)
    this.#watcher(call, reply)
    return reply
  }
}

import { ChangeNotifier } from '../state/ChangeNotifier.ts'
import { EndWatch } from './EndWatch.ts'
import { PullState } from './PullState.ts'
import type { Outcome, RefreshPort } from './RefreshController.ts'

export type LoadMode = 'inactive' | 'load'

export interface PullSettings {
  /** Height of the header while it refreshes. */
  extent: number
  /** The pull that refreshes when let go. */
  triggerDistance: number
  /** How long the header tells that it is over, in milliseconds. */
  completeDuration: number
  /** The header is drawn by the page: it keeps the pulled height, and is back up when its time is over. */
  floating?: boolean
}

export interface RefreshSettings {
  pull: PullSettings | null
  /** Distance from the end that counts as the end. */
  loadExtent: number
  onRefresh: (() => Promise<unknown>) | null
  onLoad: (() => Promise<unknown>) | null
}

const slop = 4
const settleTime = 220
const retractTime = 300
/** Past the trigger the pull grows ever slower, by this much at most. */
const room = 160

interface Drag {
  mouse: boolean
  startX: number
  startY: number
  lastY: number
  lastOffset: number
  axis: 'x' | 'y' | null
  /** Where on the screen the pull began; null while the list itself scrolls. */
  pulledFrom: number | null
  /** What the browser held back before it told of the movement; caught up on the way to the trigger. */
  lead: number
}

/**
 * Pulls, refreshes and loads of one scrolling list. The browser scrolls; this only listens, and moves the content
 * by transform while it is pulled below its top.
 */
export class RefreshEngine extends ChangeNotifier implements RefreshPort {
  #settings: RefreshSettings = { pull: null, loadExtent: 0, onRefresh: null, onLoad: null }
  readonly pull: PullState
  loadMode: LoadMode = 'inactive'
  loadSuccess = true
  noMore = false
  /** The first refresh runs and its own view stands in place of the content. */
  isFirst: boolean

  #scroller: HTMLElement | null = null
  #content: HTMLElement | null = null
  #end: EndWatch | null = null
  #drag: Drag | null = null
  #frame = 0
  #run = 0
  #isStarted = false
  #isRefreshing = false
  #loadAfterRefresh = false
  #finishRefresh: ((outcome: Outcome) => void) | null = null
  #finishLoad: ((outcome: Outcome) => void) | null = null

  constructor({ link = null, isFirst = false }: { link?: PullState | null; isFirst?: boolean } = {}) {
    super()
    this.pull = link ?? new PullState()
    this.isFirst = isFirst
  }

  configure(settings: RefreshSettings): void {
    this.#settings = settings
    const { extent = null, triggerDistance = 0 } = settings.pull ?? {}
    if (extent !== this.pull.indicatorExtent || triggerDistance !== this.pull.triggerDistance) {
      this.pull.update({ indicatorExtent: extent, triggerDistance })
    }
  }

  attach(scroller: HTMLElement, content: HTMLElement): () => void {
    const listening = new AbortController()
    const on = <K extends keyof HTMLElementEventMap>(
      type: K,
      react: (event: HTMLElementEventMap[K]) => void,
    ) => scroller.addEventListener(type, react, { passive: true, signal: listening.signal })

    const end = new EndWatch(
      scroller,
      () => this.#settings.loadExtent,
      () => this.#load(),
    )
    this.#scroller = scroller
    this.#content = content
    this.#end = end
    this.#follow()

    on('scroll', (event) => end.scrolled(event))
    on('wheel', (event) => end.wheeled(event))
    on('keydown', (event) => {
      end.gestureStarted()
      end.moved(['End', 'PageDown', 'ArrowDown', ' '].includes(event.key), event.timeStamp)
    })
    on('touchstart', ({ touches: [touch], touches }) => {
      if (touches.length === 1) this.#dragStart(touch!.clientX, touch!.clientY, false)
    })
    on('touchmove', (event) => {
      const [touch] = event.touches
      if (event.defaultPrevented) this.#dragEnd()
      else this.#dragMove(touch!.clientX, touch!.clientY, event.timeStamp)
    })
    on('touchend', ({ touches }) => {
      if (touches.length === 0) this.#dragEnd()
    })
    on('touchcancel', () => this.#dragEnd())
    on('pointerdown', (event) => {
      if (event.pointerType === 'mouse' && event.button === 0) this.#followMouse(event, listening.signal)
    })
    return () => {
      listening.abort()
      this.#dragEnd()
      this.#scroller = null
      this.#content = null
      this.#end = null
    }
  }

  refresh(): void {
    if (!this.#scroller || this.#isRefreshing) return
    this.#scroller.scrollTo({ top: 0, behavior: 'smooth' })
    void this.#refresh()
  }

  /** The refresh that a list makes by itself, once, when it first shows. */
  start(): void {
    if (this.#isStarted) return
    this.#isStarted = true
    if (this.isFirst) void this.#firstRefresh()
    else this.refresh()
  }

  async #firstRefresh(): Promise<void> {
    this.#isRefreshing = true
    const { noMore = false } = await this.#await(this.#settings.onRefresh, (finish) => {
      this.#finishRefresh = finish
    })
    this.#isRefreshing = false
    this.isFirst = false
    this.noMore = noMore
    this.notifyListeners()
  }

  finishRefresh(outcome: Outcome): void {
    this.#finishRefresh?.(outcome)
  }

  finishLoad(outcome: Outcome): void {
    if (this.#finishLoad) this.#finishLoad(outcome)
    else this.#showLoad('inactive', outcome)
  }

  resetLoadState(): void {
    this.#showLoad(this.loadMode, {})
  }

  async #refresh(): Promise<void> {
    const { pull, onRefresh } = this.#settings
    if (!pull || !onRefresh) return this.#retract()
    const run = ++this.#run
    this.#isRefreshing = true
    this.pull.update({ mode: 'armed', success: true, noMore: false })
    const rest = pull.floating ? Math.max(pull.extent, this.pull.pulledExtent) : pull.extent
    const settled = this.#moveTo(rest, settleTime).then(() => {
      if (this.#isRefreshing && run === this.#run) this.pull.update({ mode: 'refresh' })
    })
    const { success = true, noMore = false } = await this.#await(onRefresh, (finish) => {
      this.#finishRefresh = finish
    })
    await settled
    this.#isRefreshing = false
    this.noMore = noMore
    this.notifyListeners()
    this.pull.update({ mode: 'refreshed', success, noMore })
    if (this.#loadAfterRefresh) {
      this.#loadAfterRefresh = false
      if (this.#end?.atEnd) this.#load()
    }
    await new Promise((over) =>
      setTimeout(over, pull.floating ? Math.max(0, pull.completeDuration - 400) : pull.completeDuration),
    )
    if (run !== this.#run) return
    if (!pull.floating) this.pull.update({ mode: 'done' })
    await this.#retract()
  }

  async #load(): Promise<void> {
    const { onLoad } = this.#settings
    if (!onLoad || this.isFirst || this.noMore || this.loadMode === 'load') return
    if (this.#isRefreshing) {
      this.#loadAfterRefresh = true
      return
    }
    this.#showLoad('load', {})
    const outcome = await this.#await(onLoad, (finish) => {
      this.#finishLoad = finish
    })
    this.#finishLoad = null
    this.#showLoad('inactive', outcome)
  }

  /** Ends with the callback, or before it when the owner says so. An error ends it too, and is reported. */
  async #await(
    callback: (() => Promise<unknown>) | null,
    onStart: (finish: (outcome: Outcome) => void) => void,
  ) {
    return new Promise<Outcome>((finish) => {
      onStart(finish)
      Promise.resolve(callback?.()).then(
        () => finish({}),
        (error) => {
          finish({ success: false })
          reportError(error)
        },
      )
    })
  }

  #showLoad(mode: LoadMode, { success = true, noMore = false }: Outcome): void {
    this.loadMode = mode
    this.loadSuccess = success
    this.noMore = noMore
    this.notifyListeners()
  }

  #dragStart(x: number, y: number, mouse: boolean): void {
    if (this.#drag) return
    this.#end?.gestureStarted()
    this.#drag = {
      mouse,
      startX: x,
      startY: y,
      lastY: y,
      lastOffset: this.#scroller?.scrollTop ?? 0,
      axis: null,
      pulledFrom: null,
      lead: 0,
    }
  }

  #dragMove(x: number, y: number, time: number): void {
    const drag = this.#drag
    const scroller = this.#scroller
    if (!drag || !scroller) return
    if (drag.axis === null) {
      const across = Math.abs(x - drag.startX)
      const along = Math.abs(y - drag.startY)
      if (Math.max(across, along) < slop) return
      drag.axis = across > along ? 'x' : 'y'
    }
    if (drag.axis === 'x') return

    const step = y - drag.lastY
    if (drag.pulledFrom === null) {
      if (drag.mouse) scroller.scrollTop = drag.lastOffset - step
      this.#end?.moved(step < 0, time)
      if (step > 0 && scroller.scrollTop < 1 && this.#canPull) this.#pullStart(drag, y)
    }
    if (drag.pulledFrom !== null) this.#pullTo(drag, y)
    drag.lastY = y
    drag.lastOffset = scroller.scrollTop
  }

  get #canPull(): boolean {
    const { pull, onRefresh } = this.#settings
    return pull !== null && onRefresh !== null && !this.#isRefreshing && !this.isFirst
  }

  #pullStart(drag: Drag, y: number): void {
    const { pulledExtent } = this.pull
    this.#run++
    cancelAnimationFrame(this.#frame)
    drag.pulledFrom = drag.lastY + drag.lastOffset - pulledExtent
    drag.lead = pulledExtent === 0 ? Math.min(Math.max(0, y - drag.pulledFrom), 20) : 0
    // The finger may turn back: until the pull is undone the browser must not scroll as well.
    this.#scroller!.style.overflowY = 'hidden'
  }

  #pullTo(drag: Drag, y: number): void {
    const distance = y - drag.pulledFrom!
    const { triggerDistance } = this.#settings.pull!
    if (distance <= 0) {
      this.#pullEnd(drag)
      this.#moveNow(0, 'inactive')
      return
    }
    const over = distance - triggerDistance
    const pulled =
      over < 0
        ? (Math.max(0, distance - drag.lead) * triggerDistance) / (triggerDistance - drag.lead)
        : triggerDistance + (over * room) / (over + room)
    this.#moveNow(pulled, 'drag')
  }

  #pullEnd(drag: Drag): void {
    drag.pulledFrom = null
    if (this.#scroller) this.#scroller.style.overflowY = ''
  }

  #dragEnd(): void {
    const drag = this.#drag
    this.#drag = null
    if (!drag || drag.pulledFrom === null) return
    this.#pullEnd(drag)
    if (this.pull.pulledExtent >= this.#settings.pull!.triggerDistance) void this.#refresh()
    else void this.#retract()
  }

  /** A mouse drags the list as a finger does; the click that ends a drag is none. */
  #followMouse(down: PointerEvent, detached: AbortSignal): void {
    if (down.target instanceof Element && down.target.closest('input, textarea, [contenteditable]')) return
    const over = new AbortController()
    const options = { signal: AbortSignal.any([over.signal, detached]) }
    const scroller = this.#scroller!
    this.#dragStart(down.clientX, down.clientY, true)
    const end = () => {
      over.abort()
      scroller.style.userSelect = ''
      if (this.#drag?.axis) {
        const swallow = (click: Event) => click.stopPropagation()
        scroller.addEventListener('click', swallow, { capture: true, once: true })
        setTimeout(() => scroller.removeEventListener('click', swallow, { capture: true }))
      }
      this.#dragEnd()
    }
    scroller.addEventListener('dragstart', (event) => event.preventDefault(), options)
    window.addEventListener(
      'pointermove',
      (event) => {
        this.#dragMove(event.clientX, event.clientY, event.timeStamp)
        if (this.#drag?.axis) scroller.style.userSelect = 'none'
      },
      options,
    )
    window.addEventListener('pointerup', end, options)
    window.addEventListener('pointercancel', end, options)
  }

  async #retract(): Promise<void> {
    const { pulledExtent } = this.pull
    const scroller = this.#scroller
    // Scrolled on meanwhile: what the fan looks at stays where it is.
    if (scroller && scroller.scrollTop >= pulledExtent && pulledExtent > 0) {
      this.#moveNow(0, 'inactive')
      scroller.scrollTop -= pulledExtent
      return
    }
    await this.#moveTo(0, retractTime)
    this.pull.update({ mode: 'inactive' })
  }

  /** Settles when the place is reached; never when a new movement takes over. */
  #moveTo(extent: number, duration: number): Promise<void> {
    cancelAnimationFrame(this.#frame)
    const from = this.pull.pulledExtent
    if (from === extent) return Promise.resolve()
    return new Promise((arrived) => {
      let start: number | null = null
      const step = (now: number) => {
        start ??= now
        const left = 1 - Math.min(1, (now - start) / duration)
        this.#moveNow(extent + (from - extent) * left ** 3, this.pull.mode)
        if (left > 0) this.#frame = requestAnimationFrame(step)
        else arrived()
      }
      this.#frame = requestAnimationFrame(step)
    })
  }

  #moveNow(pulledExtent: number, mode: PullState['mode']): void {
    this.pull.update({ pulledExtent, mode })
    this.#follow()
  }

  #follow(): void {
    const { pulledExtent } = this.pull
    if (this.#content)
      this.#content.style.transform = pulledExtent > 0 ? `translate3d(0, ${pulledExtent}px, 0)` : ''
  }
}

import { AnimationController } from '../animation/AnimationController.ts'
import { askForLostPictures } from '../pictures/mendPictures.ts'
import { ChangeNotifier } from '../state/ChangeNotifier.ts'
import { EndWatch } from './EndWatch.ts'
import { PullGesture } from './PullGesture.ts'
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
  /** The page draws the header: it keeps its pulled height, and is back up when its time is over. */
  floating?: boolean
}

export interface RefreshSettings {
  pull: PullSettings | null
  /** Distance from the end that counts as the end. */
  loadExtent: number
  onRefresh: (() => Promise<unknown>) | null
  onLoad: (() => Promise<unknown>) | null
}

const settleTime = 220
const retractTime = 300

/** A callback of the owner while it runs. */
interface Running {
  finish(outcome: Outcome): void
  over: Promise<Outcome>
}

/**
 * Refreshes and loads of one scrolling list. The content moves by transform while it is pulled; listeners hear of
 * loads and of ends, those of `pull` of every frame.
 */
export class RefreshEngine extends ChangeNotifier implements RefreshPort {
  readonly pull: PullState
  loadMode: LoadMode = 'inactive'
  /** The owner has said that there is no more. */
  noMore = false
  /** The first refresh runs, and its own view stands in place of the content. */
  isFirst: boolean

  #settings: RefreshSettings = { pull: null, loadExtent: 0, onRefresh: null, onLoad: null }
  #scroller: HTMLElement | null = null
  #content: HTMLElement | null = null
  #end: EndWatch | null = null
  #isStarted = false
  #refreshing: Running | null = null
  #loading: Running | null = null
  #loadAfterRefresh = false
  readonly #motion = new AnimationController(0)
  #way = { from: 0, to: 0 }
  #run = 0

  constructor({ link = null, isFirst = false }: { link?: PullState | null; isFirst?: boolean } = {}) {
    super()
    this.pull = link ?? new PullState()
    this.isFirst = isFirst
    this.#motion.addListener(() => {
      const { from, to } = this.#way
      this.#move(to + (from - to) * (1 - this.#motion.value) ** 3)
    })
  }

  configure(settings: RefreshSettings): void {
    this.#settings = settings
    const { extent = null, triggerDistance = 0 } = settings.pull ?? {}
    if (extent !== this.pull.indicatorExtent || triggerDistance !== this.pull.triggerDistance) {
      this.pull.update({ indicatorExtent: extent, triggerDistance })
    }
  }

  attach(scroller: HTMLElement, content: HTMLElement): () => void {
    const attached = new AbortController()
    const end = new EndWatch(
      scroller,
      () => this.#settings.loadExtent,
      () => this.#load(),
    )
    this.#scroller = scroller
    this.#content = content
    this.#end = end
    this.#move(this.pull.pulledExtent)
    end.listen(attached.signal)
    new PullGesture(scroller, this.#pullable(end)).listen(attached.signal)
    return () => {
      attached.abort()
      this.#scroller = null
      this.#content = null
      this.#end = null
    }
  }

  /** The refresh that a list makes by itself, once, when it first shows. */
  start(): void {
    if (this.#isStarted) return
    this.#isStarted = true
    if (this.isFirst) void this.#firstRefresh()
    else this.refresh()
  }

  refresh(): void {
    if (!this.#scroller || this.#refreshing) return
    this.#scroller.scrollTo({ top: 0, behavior: 'smooth' })
    void this.#refresh()
  }

  /** The next page, as at the fan's arrival at the end. */
  loadMore = (): void => void this.#load()

  finishRefresh(outcome: Outcome): void {
    this.#refreshing?.finish(outcome)
  }

  finishLoad(outcome: Outcome): void {
    if (this.#loading) this.#loading.finish(outcome)
    else this.#setNoMore(outcome.noMore)
  }

  resetLoadState(): void {
    this.#setNoMore(false)
  }

  async #firstRefresh(): Promise<void> {
    this.#refreshing = run(this.#settings.onRefresh)
    const { noMore } = await this.#refreshing.over
    this.#refreshing = null
    this.isFirst = false
    this.#setNoMore(noMore)
  }

  async #refresh(): Promise<void> {
    const { pull, onRefresh } = this.#settings
    if (!onRefresh) return
    askForLostPictures()
    const { extent, completeDuration, floating = false } = pull ?? { extent: 0, completeDuration: 0 }
    const id = ++this.#run
    const refreshing = run(onRefresh)
    this.#refreshing = refreshing
    this.pull.update({ mode: 'armed' })
    await this.#glide(floating ? Math.max(extent, this.pull.pulledExtent) : extent, settleTime)
    this.pull.update({ mode: 'refresh' })
    const { success = true, noMore = false } = await refreshing.over
    this.#refreshing = null
    this.pull.update({ mode: 'refreshed', success, noMore })
    this.#setNoMore(noMore)
    if (this.#loadAfterRefresh && this.#end?.isAtEnd) void this.#load()
    this.#loadAfterRefresh = false

    await new Promise((over) =>
      setTimeout(over, floating ? Math.max(0, completeDuration - 400) : completeDuration),
    )
    // A new pull or refresh may have taken over.
    if (id !== this.#run) return
    this.pull.update({ mode: 'done' })
    await this.#retract()
  }

  async #load(): Promise<void> {
    const { onLoad } = this.#settings
    if (!onLoad || this.isFirst || this.noMore || this.#loading) return
    if (this.#refreshing) {
      this.#loadAfterRefresh = true
      return
    }
    this.#loading = run(onLoad)
    this.loadMode = 'load'
    this.notifyListeners()
    const { noMore } = await this.#loading.over
    this.#loading = null
    this.loadMode = 'inactive'
    this.#setNoMore(noMore)
  }

  #setNoMore(noMore = false): void {
    this.noMore = noMore
    this.notifyListeners()
  }

  #pullable(end: EndWatch) {
    const engine = this
    return {
      get canPull() {
        const { pull, onRefresh } = engine.#settings
        return pull !== null && onRefresh !== null && engine.#refreshing === null
      },
      get pulledExtent() {
        return engine.pull.pulledExtent
      },
      get triggerDistance() {
        return engine.pull.triggerDistance
      },
      onTouch: () => end.gestureStarted(),
      onMove: (towardsEnd: boolean, time: number) => end.moved(towardsEnd, time),
      onPull: (extent: number) => {
        this.#run++
        this.#motion.stop()
        this.#move(extent, 'drag')
      },
      onUndo: () => this.#move(0, 'inactive'),
      onRelease: () => {
        if (this.pull.pulledExtent >= this.pull.triggerDistance) void this.#refresh()
        else void this.#retract()
      },
    }
  }

  async #retract(): Promise<void> {
    const { pulledExtent } = this.pull
    const scroller = this.#scroller
    if (scroller && pulledExtent > 0 && scroller.scrollTop >= pulledExtent) {
      // Scrolled on meanwhile: what the fan looks at stays where it is.
      this.#move(0)
      scroller.scrollTop -= pulledExtent
    } else {
      await this.#glide(0, retractTime)
    }
    this.pull.update({ mode: 'inactive' })
  }

  /** Never settles when a new movement takes over. */
  async #glide(to: number, duration: number): Promise<void> {
    const from = this.pull.pulledExtent
    if (from === to) return
    this.#way = { from, to }
    this.#motion.reset()
    await this.#motion.animateTo(1, { duration })
  }

  #move(pulledExtent: number, mode = this.pull.mode): void {
    if (this.#content) {
      this.#content.style.transform = pulledExtent > 0 ? `translate3d(0, ${pulledExtent}px, 0)` : ''
    }
    this.pull.update({ pulledExtent, mode })
  }
}

/** Ends with the callback, or before it when the owner says so. An error ends it too, and is reported. */
function run(callback: (() => Promise<unknown>) | null): Running {
  let finish: Running['finish'] = () => {}
  const over = new Promise<Outcome>((resolve) => {
    finish = resolve
  })
  const call = async () => {
    // The owner may say at once that it is over, so the caller has to know of this run first.
    await null
    await callback?.()
  }
  call().then(
    () => finish({}),
    (error) => {
      finish({ success: false })
      reportError(error)
    },
  )
  return { over, finish }
}

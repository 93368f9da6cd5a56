import type { UseEmblaCarouselType } from 'embla-carousel-react'
import { keepTouches } from '#platform'

type Embla = NonNullable<UseEmblaCarouselType[1]>

export interface PagerCallbacks {
  /** Another page is the chosen one: said as soon as the finger leaves it to the next, and after a jump. */
  onSelect?(index: number): void
  /** The fan has begun to drag these pages, not something inside them. */
  onDragStart?(): void
  onDragEnd?(): void
  /** The fan drags or scrolls on at the last page; said once a touch. */
  onPastEnd?(): void
}

interface Place {
  along: number
  across: number
  time: number
}

/** A finger that moves less may still mean to tap. */
const slop = 10
/** Pixels a millisecond, in the finger's last moments. */
const flickSpeed = 0.25
const lastMoments = 100
/** A finger on a page that is still further away stops it, and means nothing that lies on the page. */
const arrived = 50

/** Decides which page follows a drag, and tells the pager's owner what the fan does. */
export class PageTurner {
  readonly #embla: Embla
  readonly #axis: 'x' | 'y'
  readonly #callbacks: () => PagerCallbacks
  readonly #threshold: number | null
  #chosen: number
  #isHeld = false
  #isDragging = false
  #isPastEnd = false
  #hasStopped = false
  #start: Place | null = null
  #trail: Place[] = []

  /** With a threshold, a drag over a larger share of the pager turns one page, any other none, however quick. */
  constructor(embla: Embla, axis: 'x' | 'y', threshold: number | null, callbacks: () => PagerCallbacks) {
    this.#embla = embla
    this.#axis = axis
    this.#threshold = threshold
    this.#callbacks = callbacks
    this.#chosen = embla.selectedScrollSnap()
  }

  attach(): () => void {
    const listening = new AbortController()
    const { signal } = listening
    const root = this.#embla.rootNode()
    root.addEventListener('pointerdown', (event) => this.#down(event), { signal })
    keepTouches(root, signal)
    // Pages side by side leave the list around them what goes up and down.
    if (this.#axis === 'y') {
      root.addEventListener('touchmove', (event) => this.#holdBack(event), { signal })
      root.addEventListener('click', (event) => this.#swallow(event), { signal, capture: true })
    }
    // A mouse may leave the pager while it drags.
    for (const type of ['pointermove', 'pointerup'] as const) {
      document.addEventListener(type, (event) => this.#move(event), { signal })
    }
    const reactions = {
      pointerDown: () => {
        this.#isHeld = true
      },
      pointerUp: () => this.#release(),
      select: () => void (this.#isHeld || this.#tell()),
      // The carousel has started anew and forgotten the finger.
      resize: () => this.#endDrag(),
    }
    const events = Object.keys(reactions) as (keyof typeof reactions)[]
    for (const event of events) this.#embla.on(event, reactions[event])
    return () => {
      listening.abort()
      for (const event of events) this.#embla.off(event, reactions[event])
    }
  }

  jumpTo(index: number): void {
    if (index === this.#chosen) return
    this.#embla.scrollTo(index, true)
    this.#tell()
  }

  hasPage(way: number): boolean {
    const next = this.#chosen + Math.sign(way)
    return next >= 0 && next < this.#count
  }

  /** Goes to the next page, or with a negative number to the one before; false where there is none. */
  turn(way: number): boolean {
    const isThere = this.hasPage(way)
    if (isThere) this.#embla.scrollTo(this.#chosen + Math.sign(way))
    else if (way > 0) this.#callbacks().onPastEnd?.()
    return isThere
  }

  /** Takes in pages that were added or removed; during a drag, when it ends. */
  measure(): void {
    if (this.#isHeld) return
    this.#takeInPages()
    this.#tell()
  }

  get #count(): number {
    return this.#embla.containerNode().childElementCount
  }

  #down(event: PointerEvent): void {
    if (!event.isPrimary) return
    this.#start = this.#placeOf(event)
    this.#trail = [this.#start]
    this.#isPastEnd = false
    const { location, target } = this.#embla.internalEngine()
    this.#hasStopped = Math.abs(target.get() - location.get()) > arrived
  }

  /** A thumb moves in an arc, and the carousel would let go of it at a first step across. */
  #holdBack(event: TouchEvent): void {
    const { defaultPrevented, touches } = event
    // Something inside goes along with the finger, or two of them zoom.
    if (this.#isDragging || defaultPrevented || touches.length > 1) return
    if (!this.#start || !this.#isHeld) return
    event.stopImmediatePropagation()
    const { along, across } = this.#start
    const moved = Math.hypot(touches[0].clientY - along, touches[0].clientX - across)
    // A browser that is left a first clear step keeps the finger; an iPhone that is refused any takes it for no tap.
    if (moved > slop / 2) event.preventDefault()
  }

  #swallow(event: MouseEvent): void {
    const isByKey = event.detail === 0
    if (this.#hasStopped && !isByKey) event.stopPropagation()
  }

  #move(event: PointerEvent): void {
    if (!this.#start || !this.#isHeld || !event.isPrimary) return
    const place = this.#placeOf(event)
    // The finger leaves where it last was, on a slow phone long after its last step.
    if (this.#trail.at(-1)!.along === place.along) this.#trail.pop()
    this.#trail.push(place)
    while (this.#trail.length > 2 && place.time - this.#trail[0].time > lastMoments) this.#trail.shift()

    const along = Math.abs(place.along - this.#start.along)
    if (!this.#isDragging && along > slop && along > Math.abs(place.across - this.#start.across)) {
      this.#isDragging = true
      this.#callbacks().onDragStart?.()
    }
    const isForward = place.along < this.#start.along
    if (this.#isDragging && isForward && !this.#isPastEnd && this.#chosen === this.#count - 1) {
      this.#isPastEnd = true
      this.#callbacks().onPastEnd?.()
    }
  }

  #release(): void {
    this.#takeInPages()
    this.#embla.scrollTo(this.#pageAfterTouch())
    this.#endDrag()
    this.#tell()
  }

  #endDrag(): void {
    this.#isHeld = false
    if (this.#isDragging) this.#callbacks().onDragEnd?.()
    this.#isDragging = false
  }

  /** The carousel would choose too, but it forgets the finger's speed every 170 ms and loses quick flicks. */
  #pageAfterTouch(): number {
    // A tap on moving pages lets them arrive.
    if (!this.#isDragging) return this.#chosen
    const last = this.#trail.at(-1)!
    const moved = last.along - this.#start!.along
    const next = this.#embla
      .internalEngine()
      .index.clone()
      .set(this.#chosen - Math.sign(moved))
      .get()
    if (this.#threshold !== null) {
      const { axis, containerRect } = this.#embla.internalEngine()
      return Math.abs(moved) > this.#threshold * axis.measureSize(containerRect) ? next : this.#chosen
    }

    const speed = (last.along - this.#trail[0].along) / (last.time - this.#trail[0].time || 1)
    const turns = Math.abs(speed) < flickSpeed ? this.#nearestPage() === next : speed * moved > 0
    return turns ? next : this.#chosen
  }

  #nearestPage(): number {
    const { location, target, scrollTarget } = this.#embla.internalEngine()
    return scrollTarget.byDistance(location.get() - target.get(), false).index
  }

  /** A new number of pages starts the carousel anew; what moved goes on from where it was. */
  #takeInPages(): void {
    if (this.#embla.slideNodes().length === this.#count) return
    const place = this.#embla.internalEngine().location.get()
    this.#embla.reInit()
    const { limit, location, previousLocation, offsetLocation, translate, animation } =
      this.#embla.internalEngine()
    if (limit.reachedAny(place)) return
    for (const each of [location, previousLocation, offsetLocation]) each.set(place)
    translate.to(place)
    animation.start()
  }

  #tell(): void {
    const chosen = this.#embla.selectedScrollSnap()
    if (chosen === this.#chosen) return
    this.#chosen = chosen
    this.#callbacks().onSelect?.(chosen)
  }

  #placeOf({ clientX, clientY, timeStamp: time }: PointerEvent): Place {
    return this.#axis === 'y'
      ? { along: clientY, across: clientX, time }
      : { along: clientX, across: clientY, time }
  }
}

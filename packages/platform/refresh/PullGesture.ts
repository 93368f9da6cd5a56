import { keepTouches } from '../touch/keepTouches.ts'

const slop = 4
/** Past the trigger the pull grows ever slower, by this much at most. */
const room = 160

/** What a gesture asks of the list that it pulls, and tells it. */
export interface Pullable {
  readonly canPull: boolean
  readonly pulledExtent: number
  readonly triggerDistance: number
  onTouch(): void
  /** The fan moves the list, or tries to where it can't move. */
  onMove(towardsEnd: boolean, time: number): void
  onPull(extent: number): void
  /** The finger has pushed the list back to where it was. */
  onUndo(): void
  onRelease(): void
}

interface Drag {
  /** Null for the mouse. */
  finger: number | null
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
 * Notices when a finger or the mouse pulls a list below its top. All listeners are passive: the browser scrolls as
 * ever, and a movement that begins sideways is left to whatever lies there.
 */
export class PullGesture {
  readonly #scroller: HTMLElement
  readonly #list: Pullable
  #drag: Drag | null = null

  constructor(scroller: HTMLElement, list: Pullable) {
    this.#scroller = scroller
    this.#list = list
  }

  listen(detached: AbortSignal): void {
    const scroller = this.#scroller
    const options = { passive: true, signal: detached }
    keepTouches(scroller, detached)
    scroller.addEventListener(
      'touchstart',
      ({ touches }) => {
        const { clientX, clientY, identifier } = touches[0]!
        if (touches.length === 1) this.#start(clientX, clientY, identifier)
      },
      options,
    )
    scroller.addEventListener(
      'touchmove',
      (event) => {
        const finger = this.#fingerIn(event)
        if (event.defaultPrevented) this.#end()
        else if (finger) this.#move(finger.clientX, finger.clientY, event.timeStamp)
        // One that stays after a pull may scroll on.
        else this.#list.onMove(false, event.timeStamp)
      },
      options,
    )
    scroller.addEventListener('touchend', (event) => this.#fingerIn(event) || this.#end(), options)
    scroller.addEventListener('touchcancel', () => this.#end(), options)
    scroller.addEventListener('pointerdown', (event) => this.#followMouse(event, detached), options)
    detached.addEventListener('abort', () => this.#end())
  }

  /** The one that drags, as long as it is on the screen: a palm may rest there longer. */
  #fingerIn({ touches }: TouchEvent): Touch | undefined {
    return Array.from(touches).find(({ identifier }) => identifier === this.#drag?.finger)
  }

  #start(x: number, y: number, finger: number | null = null): void {
    this.#list.onTouch()
    this.#drag = {
      finger,
      startX: x,
      startY: y,
      lastY: y,
      lastOffset: this.#scroller.scrollTop,
      axis: null,
      pulledFrom: null,
      lead: 0,
    }
  }

  #move(x: number, y: number, time: number, isMouse = false): void {
    const drag = this.#drag
    if (!drag) return
    if (drag.axis === null) {
      const across = Math.abs(x - drag.startX)
      const along = Math.abs(y - drag.startY)
      if (Math.max(across, along) < slop) return
      drag.axis = across > along ? 'x' : 'y'
    }
    if (drag.axis === 'x') return

    const step = y - drag.lastY
    if (drag.pulledFrom === null) {
      if (isMouse) this.#scroller.scrollTop = drag.lastOffset - step
      this.#list.onMove(step < 0, time)
      if (step > 0 && this.#scroller.scrollTop < 1 && this.#list.canPull) this.#pullFrom(drag, y)
    }
    if (drag.pulledFrom !== null) this.#pullTo(drag, y - drag.pulledFrom)
    drag.lastY = y
    drag.lastOffset = this.#scroller.scrollTop
  }

  #pullFrom(drag: Drag, y: number): void {
    const { pulledExtent } = this.#list
    // Part of this step may have gone into reaching the top.
    drag.pulledFrom = drag.lastY + drag.lastOffset - pulledExtent
    drag.lead = pulledExtent === 0 ? Math.min(Math.max(0, y - drag.pulledFrom), 20) : 0
    // The finger may turn back: until the pull is undone the browser must not scroll as well.
    this.#scroller.style.overflowY = 'hidden'
  }

  #pullTo(drag: Drag, distance: number): void {
    const { triggerDistance } = this.#list
    const over = distance - triggerDistance
    if (distance <= 0) {
      this.#letGo(drag)
      this.#list.onUndo()
    } else if (over < 0) {
      const caughtUp = triggerDistance / (triggerDistance - drag.lead)
      this.#list.onPull(Math.max(0, distance - drag.lead) * caughtUp)
    } else {
      this.#list.onPull(triggerDistance + (over * room) / (over + room))
    }
  }

  #letGo(drag: Drag): void {
    drag.pulledFrom = null
    this.#scroller.style.overflowY = ''
  }

  #end(): void {
    const drag = this.#drag
    this.#drag = null
    if (!drag || drag.pulledFrom === null) return
    this.#letGo(drag)
    this.#list.onRelease()
  }

  /** A mouse drags the list, or a strip in it, as a finger does; the click that ends a drag is none. */
  #followMouse({ pointerType, button, target, clientX, clientY }: PointerEvent, detached: AbortSignal): void {
    if (pointerType !== 'mouse' || button !== 0) return
    if (target instanceof Element && target.closest('input, textarea, [contenteditable]')) return
    const scroller = this.#scroller
    const strip = stripAt(target, scroller)
    const stripStart = strip ? strip.scrollLeft + clientX : 0
    const over = new AbortController()
    const options = { signal: AbortSignal.any([over.signal, detached]) }
    this.#start(clientX, clientY)
    const end = () => {
      over.abort()
      scroller.style.userSelect = ''
      if (this.#drag?.axis) {
        const swallow = (click: Event) => click.stopPropagation()
        scroller.addEventListener('click', swallow, { capture: true, once: true })
        setTimeout(() => scroller.removeEventListener('click', swallow, { capture: true }))
      }
      this.#end()
    }
    const follow = (event: PointerEvent) => {
      this.#move(event.clientX, event.clientY, event.timeStamp, true)
      if (this.#drag?.axis) scroller.style.userSelect = 'none'
      if (!strip || this.#drag?.axis !== 'x') return
      // Snapping would hold it back.
      strip.style.scrollSnapType = 'none'
      strip.scrollLeft = stripStart - event.clientX
    }
    scroller.addEventListener('dragstart', (event) => event.preventDefault(), options)
    window.addEventListener('pointermove', follow, options)
    window.addEventListener('pointerup', end, options)
    window.addEventListener('pointercancel', end, options)
  }
}

/** What scrolls sideways under the mouse. */
function stripAt(target: EventTarget | null, scroller: HTMLElement): HTMLElement | null {
  let at = target instanceof Element ? target : null
  while (at && at !== scroller) {
    const isStrip = at.scrollWidth > at.clientWidth && getComputedStyle(at).overflowX === 'auto'
    if (isStrip && at instanceof HTMLElement) return at
    at = at.parentElement
  }
  return null
}

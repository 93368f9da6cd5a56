export type ScrollDirection = 'up' | 'down' | 'left' | 'right'

/** A moment of the fan's scrolling: it starts, turns or comes to rest. */
export interface UserScroll {
  isAtRest: boolean
  axis: 'x' | 'y'
  /** Towards later items. */
  isForward: boolean
}

export class ScrollType {
  /** False once the scroll has come to rest. */
  readonly isStart: boolean
  /** Where the content moves on the screen. */
  readonly direction: ScrollDirection

  constructor(isStart: boolean, direction: ScrollDirection) {
    this.isStart = isStart
    this.direction = direction
  }

  /** A rest repeats the direction of the scroll that it ends. */
  static withLast({ isAtRest, axis, isForward }: UserScroll, last: ScrollType | null): ScrollType {
    if (isAtRest && last) return new ScrollType(false, last.direction)
    const [forward, back] = axis === 'y' ? (['up', 'down'] as const) : (['left', 'right'] as const)
    return new ScrollType(!isAtRest, isForward ? forward : back)
  }

  get isSideways(): boolean {
    return this.direction === 'left' || this.direction === 'right'
  }

  isStartScroll(direction: ScrollDirection): boolean {
    return this.isStart && this.direction === direction
  }
}

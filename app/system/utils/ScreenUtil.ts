import type { CSSProperties } from 'react'
import { insets, rootNavigator, type StatusBarStyle } from '#platform'
import { Tools } from '#tools'

/** Metrics of the app's own column, in CSS pixels unless the name says physical or device. */
export class ScreenUtil {
  static width = 0
  static height = 0
  /** Device pixels per CSS pixel. */
  static density = 1
  static statusBarHeight = 0
  static bottomBarHeight = 0
  static physicalWidth = 0
  static physicalHeight = 0
  /** The whole screen in device pixels; null until the device has answered for the first time. */
  static deviceWidth: number | null = null
  static deviceHeight: number | null = null

  /** Measures anew and asks the device for its real size, without waiting for the answer. */
  static init(view: Element = document.getElementById('root') ?? document.documentElement): void {
    const { width, height } = view.getBoundingClientRect()
    const { top, bottom } = insets()
    ScreenUtil.width = width
    ScreenUtil.height = height
    ScreenUtil.density = devicePixelRatio
    ScreenUtil.statusBarHeight = top
    ScreenUtil.bottomBarHeight = bottom
    ScreenUtil.physicalWidth = width * devicePixelRatio
    ScreenUtil.physicalHeight = height * devicePixelRatio
    // A device that can't tell now leaves the last known size in place.
    askDeviceSize().catch(() => {})
  }

  /** Measures anew in another window: the app may have started on the phone's side, or on half a screen. */
  static follow(view: Element): void {
    let timer: ReturnType<typeof setTimeout>
    const renew = () => {
      const { width, height } = view.getBoundingClientRect()
      // A film turns the screen only for a while, and without the phone's bars; a keyboard takes some of the height.
      const isOther = width !== ScreenUtil.width || height > ScreenUtil.height
      if (height > width && isOther) ScreenUtil.init(view)
    }
    new ResizeObserver(() => {
      clearTimeout(timer)
      // The bars take their places a little later.
      timer = setTimeout(renew, 500)
    }).observe(view)
  }

  static dp(value: number, { isFitStatusBar = false, isFitBottomBar = false } = {}): number {
    return (
      value +
      (isFitStatusBar ? ScreenUtil.statusBarHeight : 0) +
      (isFitBottomBar ? ScreenUtil.bottomBarHeight : 0)
    )
  }

  static px2dp(pixels: number): number {
    return pixels / ScreenUtil.density
  }

  static get screenRatio(): number {
    return ScreenUtil.width / ScreenUtil.height
  }

  /** False on the long, narrow screens. */
  static get isNormalScreen(): boolean {
    return ScreenUtil.screenRatio >= 0.5625
  }

  /** The room that a text takes: on one line, or wrapped at `maxWidth`. */
  static getTextSize(text: string, style: CSSProperties, { maxWidth = Number.POSITIVE_INFINITY } = {}) {
    const probe = document.createElement('div')
    probe.textContent = text
    for (const [name, value] of Object.entries(style)) {
      const plain = typeof value !== 'number' || name === 'lineHeight' || name === 'fontWeight'
      Object.assign(probe.style, { [name]: plain ? value : `${value}px` })
    }
    Object.assign(probe.style, {
      position: 'fixed',
      visibility: 'hidden',
      width: 'max-content',
      maxWidth: Number.isFinite(maxWidth) ? `${maxWidth}px` : 'none',
      whiteSpace: Number.isFinite(maxWidth) ? 'pre-wrap' : 'pre',
    })
    document.body.append(probe)
    const line = document.createRange()
    line.selectNodeContents(probe)
    const size = { width: line.getBoundingClientRect().width, height: probe.getBoundingClientRect().height }
    probe.remove()
    return size
  }

  static setSystemUIOverlayStyle(style: StatusBarStyle): void {
    rootNavigator.setStatusBarStyle(style)
  }
}

async function askDeviceSize(): Promise<void> {
  const [width, height] = (await Tools.screenRealSize) ?? []
  ScreenUtil.deviceWidth = width ?? Math.trunc(ScreenUtil.physicalWidth)
  ScreenUtil.deviceHeight = height ?? Math.trunc(ScreenUtil.physicalHeight)
}

import { LogUtil } from '#system/utils/LogUtil.ts'

const tag = 'GuidePosMgr'
const anchors = new Map<number, Element>()

/** Where the guides' bubbles point to: the views on screen, by guide type. */
export class GuidePosMgr {
  /** A later view of the same type takes the place of the one before. */
  static setContext(guideType: number, view: Element): void {
    LogUtil.log({ tag, msg: `setContext(), guidType:${guideType}` })
    anchors.set(guideType, view)
  }

  /** The upper left corner on the screen; (0, 0) while no such view is shown. */
  static getOffset(guideType: number): { x: number; y: number } {
    const view = anchors.get(guideType)
    if (!view?.isConnected) {
      LogUtil.error({ tag, msg: `getOffset(), not exist guideType:${guideType}` })
      return { x: 0, y: 0 }
    }
    const { x, y } = view.getBoundingClientRect()
    LogUtil.log({ tag, msg: `getOffset(), offset:(${x}, ${y})` })
    return { x, y }
  }
}

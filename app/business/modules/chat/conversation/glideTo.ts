import { AnimationController } from '#platform'
import { MathUtil } from '#system/utils/MathUtil.ts'

/** Scrolls in a fifth of a second, however far. */
export function glideTo(list: HTMLElement, offset: number): void {
  const from = list.scrollTop
  const way = new AnimationController(200)
  way.addListener(() => {
    list.scrollTop = MathUtil.lerp(from, offset, way.value)
  })
  void way.forward()
}

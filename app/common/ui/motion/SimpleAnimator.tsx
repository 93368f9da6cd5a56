import { type ReactNode, useEffect, useState } from 'react'
import { AnimationController, type Curve, useNotifier } from '#platform'

interface Props {
  /** Draws the content; may keep the controller to run the animation itself. */
  animatorChildBuilder(value: number, controller: AnimationController): ReactNode
  begin: number
  end: number
  /** In milliseconds, as is `delay`. */
  duration: number
  curve: Curve
  /** Drawn while nothing runs. */
  initialValue: number
  /** Runs once by itself, after `delay`. */
  autoStart: boolean
  delay?: number
}

/** Moves one value from a start to an end. */
export function SimpleAnimator({
  animatorChildBuilder,
  begin,
  end,
  duration,
  curve,
  initialValue,
  autoStart,
  delay = 0,
}: Props) {
  const [controller] = useState(() => new AnimationController(duration))
  useNotifier(controller)
  useEffect(() => {
    const start = autoStart ? setTimeout(() => controller.forward(), delay) : 0
    return () => {
      clearTimeout(start)
      controller.stop()
    }
  }, [controller, autoStart, delay])
  const value = controller.isAnimating ? begin + (end - begin) * curve(controller.value) : initialValue
  return animatorChildBuilder(value, controller)
}

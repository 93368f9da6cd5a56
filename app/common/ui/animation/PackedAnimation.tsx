import { type CSSProperties, use, useLayoutEffect, useRef } from 'react'
import { LifeContext } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { type AnimationName, loadAnimation, stillFrames } from './loadAnimation.ts'

interface Props {
  name: AnimationName
  loop?: boolean
  /** Fills its box and is cut at the edges; else it is seen whole. */
  covers?: boolean
  /** The picture has come to its end, or there is nothing to show. */
  onEnd?(): void
  /** The picture can't be had; `onEnd` follows. */
  onError?(error: unknown): void
  className?: string
  style?: CSSProperties
}

let lastTurn = Promise.resolve<unknown>(null)

/** At once, unless another picture was built for the same frame: several together would hold it up. */
function turnToBuild(): Promise<unknown> {
  const turn = lastTurn
  lastTurn = turn.then(() => new Promise(requestAnimationFrame))
  return turn
}

/** One of the app's own moving pictures. It takes no touches, and rests while nobody looks. */
export function PackedAnimation({
  name,
  loop = false,
  covers = false,
  onEnd,
  onError,
  className,
  style,
}: Props) {
  const life = use(LifeContext)
  const box = useRef<HTMLDivElement>(null)
  const callbacks = useRef({ onEnd, onError })
  useLayoutEffect(() => {
    callbacks.current = { onEnd, onError }
  })

  // Before the next frame is drawn, so that one picture follows another without a gap.
  useLayoutEffect(() => {
    const releases: (() => void)[] = []
    let isGone = false
    let hasEnded = false
    const end = () => {
      if (isGone || hasEnded) return
      hasEnded = true
      callbacks.current.onEnd?.()
    }

    const play = async () => {
      const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches
      const still = stillFrames[name]
      if (isCalm && still === null) return end()
      const { lottie, json } = await loadAnimation(name)
      if (isGone) return
      await turnToBuild()
      if (isGone) return
      const animation = lottie.loadAnimation({
        container: box.current!,
        renderer: 'svg',
        loop,
        autoplay: !isCalm && !life?.covered,
        animationData: JSON.parse(json),
        rendererSettings: { preserveAspectRatio: `xMidYMid ${covers ? 'slice' : 'meet'}` },
      })
      // Drawn at its own rate, not anew for each frame of the screen: that would cost twice as much.
      animation.setSubframe(false)
      releases.push(() => animation.destroy())
      if (isCalm) {
        animation.goToAndStop(still!, true)
        const timer = setTimeout(() => loop || end(), animation.getDuration() * 1000)
        releases.push(() => clearTimeout(timer))
        return
      }
      animation.addEventListener('complete', end)
      if (life)
        releases.push(
          life.onCover(() => animation.pause()),
          life.onUncover(() => hasEnded || animation.play()),
        )
    }
    play().catch((error: unknown) => {
      if (isGone) return
      LogUtil.error({ tag: 'PackedAnimation', msg: `${name}: ${error}` })
      callbacks.current.onError?.(error)
      end()
    })
    return () => {
      isGone = true
      for (const release of releases) release()
    }
  }, [name, loop, covers, life])

  return <div ref={box} className={className} style={{ pointerEvents: 'none', ...style }} aria-hidden />
}

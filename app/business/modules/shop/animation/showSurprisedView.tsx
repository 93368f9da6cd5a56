import { AnimationController, type EntryHandle, type Life, rootNavigator } from '#platform'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { playSound } from '#system/utils/playSound.ts'
import { Burst, burstTime, loadSprites } from './Burst.ts'
import styles from './showSurprisedView.module.css'

const pause = 500
const arrival = 1656

/**
 * Lets won energy burst out of the screen's centre and fly into a balance, `inset` right of its left edge. False, and
 * nothing to see, when the balance is out of sight or the fan wants no motion.
 */
export function showSurprisedView(balance: HTMLElement | null, inset: number): boolean {
  if (!balance?.checkVisibility()) return false
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) {
    playSound('shop_audio_reached')
    return false
  }
  rootNavigator.push(
    (life, page) => {
      const canvas = document.createElement('canvas')
      canvas.className = styles.screen
      void play(canvas, balance, inset, life, page)
      return <div className={styles.screen} ref={(place) => place?.append(canvas)} />
    },
    { seeThrough: true },
  )
  return true
}

async function play(
  canvas: HTMLCanvasElement,
  balance: HTMLElement,
  inset: number,
  life: Life,
  page: EntryHandle,
): Promise<void> {
  try {
    const [sprites] = await Promise.all([loadSprites(), FutureUtil.wait(pause)])
    if (life.ended) return
    const burst = new Burst(canvas, sprites, placeOf(balance, inset, canvas))
    const clock = life.own(new AnimationController(burstTime))
    clock.addListener(() => burst.draw(clock.value * burstTime))
    playSound('shop_audio_exploded')
    const timer = setTimeout(() => {
      playSound('shop_audio_reached')
      swell(balance)
    }, arrival)
    life.onEnd(() => clearTimeout(timer))
    await clock.forward()
  } catch (error) {
    LogUtil.error({ tag: 'SurprisedView', msg: `play(), ${error}` })
  }
  page.close()
}

function placeOf(balance: HTMLElement, inset: number, canvas: HTMLElement) {
  const box = balance.getBoundingClientRect()
  const screen = canvas.getBoundingClientRect()
  return { x: box.left - screen.left + inset, y: box.top - screen.top + box.height / 2 }
}

/** The balance takes the first drops in. */
function swell(balance: HTMLElement): void {
  const easing = 'cubic-bezier(.34, 1.56, .64, 1)'
  balance.animate({ scale: [1, 1.14, 1] }, { duration: 500, easing })
}

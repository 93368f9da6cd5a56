/*
 * Paints the animation of won energy on a canvas: a dark veil, coloured dots, a large drop in the
 * middle and small drops that fly to a target. Load the sprites first, construct Burst with a
 * canvas that is already laid out, then call draw with the milliseconds since the start. The
 * constructor picks the random paths once; draw works out each picture from the time alone, so
 * frames may be skipped or repeated.
 */
import { pictureUrl } from '#common/ui/Picture.tsx'
import { curves } from '#platform'
import { MathUtil } from '#system/utils/MathUtil.ts'

interface Point {
  x: number
  y: number
}

/** All times are milliseconds from the burst's start. */
export const burstTime = 4250
const spotTime = 1750
/**
 * The small drops spread until outTime, then fly until flyTime: 1083 ms for either part.
 */
const outTime = 1083
const flyTime = 2166
const veilTime = 2246
const spriteStart = 123

const spotColours = ['#f44336', '#ff9800', '#ffeb3b', '#4caf50', '#18ffff', '#2196f3', '#9c27b0']
const spotSize = 14
/** Widths of the drops. */
const small = 24
const large = 165

/**
 * The share of a span that has passed: 0.5 halfway between `from` and `to`. Callers count on 0
 * before the span and 1 after it.
 */
const progress = (from: number, to: number, time: number) => MathUtil.normal(from, to, time)
const between = (a: Point, b: Point, t: number): Point => ({
  x: MathUtil.lerp(a.x, b.x, t),
  y: MathUtil.lerp(a.y, b.y, t),
})
const around = (centre: Point, angle: number, distance: number): Point => ({
  x: centre.x + Math.cos(angle) * distance,
  y: centre.y + Math.sin(angle) * distance,
})
const random = (min: number, max: number) => MathUtil.lerp(min, max, Math.random())
/**
 * Both ends are included: for 30 and 49 the random number stays below 50 before it is rounded
 * down.
 */
const several = <T>(min: number, max: number, make: () => T): T[] =>
  Array.from({ length: Math.floor(random(min, max + 1)) }, make)

interface Sprites {
  small: HTMLCanvasElement
  large: HTMLCanvasElement
}

export async function loadSprites(): Promise<Sprites> {
  return { small: await loadSprite(small), large: await loadSprite(large) }
}

/** The drop of energy in one size, drawn once: a browser would draw the vector picture anew in every frame. */
async function loadSprite(width: number): Promise<HTMLCanvasElement> {
  const image = new Image()
  image.src = pictureUrl('shop_animation_sprite_energy')
  // The natural size used below is known only once the image has loaded.
  await image.decode()
  const sprite = document.createElement('canvas')
  // Counted in device pixels to stay sharp: a width of 24 at a ratio of 2 gives 48.
  sprite.width = width * devicePixelRatio
  sprite.height = (sprite.width * image.naturalHeight) / image.naturalWidth
  sprite.getContext('2d')!.drawImage(image, 0, 0, sprite.width, sprite.height)
  return sprite
}

/** Draws the dots, the large drop and the small ones that fly to their target, at any moment of the burst. */
export class Burst {
  readonly #canvas: HTMLCanvasElement
  readonly #context: CanvasRenderingContext2D
  readonly #sprites: Sprites
  readonly #halo = glowingSpot('#ffbe44', large)
  readonly #centre: Point
  readonly #target: Point
  readonly #spots: { look: HTMLCanvasElement; end: Point }[]
  /**
   * `out` is where a drop turns towards the target; the sign of `bow` picks the side its flight
   * bends to.
   */
  readonly #drops: { out: Point; bow: number }[]

  /**
   * The canvas must be in the document by now: without a layout its client size is 0.
   */
  constructor(canvas: HTMLCanvasElement, sprites: Sprites, target: Point) {
    const { clientWidth, clientHeight } = canvas
    canvas.width = clientWidth * devicePixelRatio
    canvas.height = clientHeight * devicePixelRatio
    this.#canvas = canvas
    this.#context = canvas.getContext('2d')!
    // Comes after the sizes, since setting them resets the context. From here on, drawing is in
    // CSS pixels.
    this.#context.scale(devicePixelRatio, devicePixelRatio)
    this.#sprites = sprites
    this.#target = target
    const centre = { x: clientWidth / 2, y: clientHeight / 2 }
    this.#centre = centre
    const looks = spotColours.map((colour) => glowingSpot(colour, spotSize))
    // A dot ends 87.5 to 350 pixels from the centre: 0.05 to 0.2 per millisecond, times 1750.
    this.#spots = several(30, 49, () => ({
      look: looks[Math.floor(Math.random() * looks.length)],
      end: around(centre, random(0, 2 * Math.PI), random(0.05, 0.2) * spotTime),
    }))
    this.#drops = several(15, 19, () => ({
      out: around(centre, random(0, 2 * Math.PI), random(80, 115)),
      bow: random(-0.18, 0.18),
    }))
  }

  draw(time: number): void {
    const context = this.#context
    context.clearRect(0, 0, this.#canvas.clientWidth, this.#canvas.clientHeight)
    // The veil reaches 0.5 after 120 ms, holds it until veilTime and is gone at the end; at 3248
    // ms, halfway through its fading, it is 0.25.
    context.globalAlpha = 0.5 * progress(0, 120, time) * (1 - progress(veilTime, burstTime, time))
    context.fillStyle = '#1b1450'
    context.fillRect(0, 0, this.#canvas.clientWidth, this.#canvas.clientHeight)
    if (time < spotTime) this.#drawSpots(time / spotTime)
    if (time < flyTime) this.#drawDrops(time)
    this.#drawLargeDrop(time)
  }

  #drawSpots(t: number): void {
    for (const { look, end } of this.#spots) {
      this.#drawSprite(look, between(this.#centre, end, t), spotSize, 1 - t)
    }
  }

  #drawDrops(time: number): void {
    const burst = curves.easeOut(progress(0, outTime, time))
    const flight = progress(outTime, flyTime, time)
    for (const { out, bow } of this.#drops) {
      // Until outTime the flight is exactly 0 and the drop is still on its way out.
      const place =
        flight === 0 ? between(this.#centre, out, burst) : this.#onTheWay(out, bow, curves.easeIn(flight))
      // A drop within 10 pixels of the target has arrived. One that merely spreads past it stays
      // visible, as its flight is still 0.
      if (Math.hypot(place.x - this.#target.x, place.y - this.#target.y) <= 10 && flight > 0) continue
      // Fades and shrinks over the last fifth: at a flight of 0.9 the opacity is 0.5 and the width
      // 24 × 0.75 = 18.
      const opacity = 1 - progress(0.8, 1, flight)
      this.#drawSprite(this.#sprites.small, place, small * (opacity * 0.5 + 0.5), opacity)
    }
  }

  /** Each drop flies in a curve of its own. */
  #onTheWay(from: Point, bow: number, t: number): Point {
    const { x, y } = between(from, this.#target, t)
    // The sine is 0 at both ends, so the curve leaves and meets the straight line exactly there.
    const aside = Math.sin(Math.PI * t) * bow
    // Shifts at a right angle to the straight way: from (0, 0) to (100, 0) with a bow of 0.18, the
    // middle lies at (50, 18).
    return { x: x - (this.#target.y - from.y) * aside, y: y + (this.#target.x - from.x) * aside }
  }

  #drawLargeDrop(time: number): void {
    // The parts of its way add up to the whole burst, but it starts a little later.
    const t = progress(spriteStart, burstTime, time) * burstTime
    // Rises to 1 at 410, sinks to 0.8 at 820 and is gone at 1082. Both branches give 0.8 at 820,
    // so nothing jumps.
    const opacity =
      t < 820
        ? MathUtil.lerp(0, 1, progress(0, 410, t)) - 0.2 * progress(410, 820, t)
        : 0.8 * (1 - progress(820, 1082, t))
    if (opacity <= 0) return
    // Grows from 42.9 towards 165 pixels; it fades out before the growth ends at 1291.
    const width = large * MathUtil.lerp(0.26, 1, curves.ease(progress(0, 1291, t)))
    // The halo goes first, to lie behind the drop.
    this.#drawSprite(this.#halo, this.#centre, 2 * width, 0.5 * opacity)
    this.#drawSprite(this.#sprites.large, this.#centre, width, opacity)
  }

  #drawSprite(sprite: HTMLCanvasElement, { x, y }: Point, width: number, opacity: number): void {
    const height = (width * sprite.height) / sprite.width
    this.#context.globalAlpha = opacity
    this.#context.drawImage(sprite, x - width / 2, y - height / 2, width, height)
  }
}

/** A dot of light with a soft edge. */
function glowingSpot(colour: string, width: number): HTMLCanvasElement {
  const spot = document.createElement('canvas')
  const size = width * devicePixelRatio
  spot.width = size
  spot.height = size
  const context = spot.getContext('2d')!
  const light = context.createRadialGradient(size / 2, size / 2, 0, size / 2, size / 2, size / 2)
  light.addColorStop(0, '#fff')
  light.addColorStop(0.25, colour)
  // Two hex digits of opacity are appended, so colours must be written as # and six digits.
  light.addColorStop(0.45, `${colour}90`)
  light.addColorStop(1, `${colour}00`)
  context.fillStyle = light
  context.fillRect(0, 0, size, size)
  return spot
}

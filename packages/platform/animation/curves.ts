export type Curve = (time: number) => number

/** The curve that CSS calls cubic-bezier. */
function cubic(x1: number, y1: number, x2: number, y2: number): Curve {
  const at = (a: number, b: number, t: number) => 3 * a * t * (1 - t) ** 2 + 3 * b * t ** 2 * (1 - t) + t ** 3
  return (time) => {
    if (time <= 0 || time >= 1) return time <= 0 ? 0 : 1
    let low = 0
    let high = 1
    let t = time
    while (high - low > 1e-5) {
      if (at(x1, x2, t) < time) low = t
      else high = t
      t = (low + high) / 2
    }
    return at(y1, y2, t)
  }
}

export const curves = {
  linear: (time: number) => time,
  ease: cubic(0.25, 0.1, 0.25, 1),
  easeIn: cubic(0.42, 0, 1, 1),
  easeOut: cubic(0, 0, 0.58, 1),
  easeInOut: cubic(0.42, 0, 0.58, 1),
  easeInOutBack: cubic(0.68, -0.55, 0.265, 1.55),
} satisfies Record<string, Curve>

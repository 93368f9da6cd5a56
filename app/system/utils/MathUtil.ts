export class MathUtil {
  static lerp(a: number, b: number, t: number): number {
    return a + (b - a) * t
  }

  /** Where the value lies between min and max, from 0 to 1. */
  static normal(min: number, max: number, value: number): number {
    return (Math.min(Math.max(value, min), max) - min) / (max - min)
  }
}

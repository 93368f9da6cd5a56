/*
 * Draws twelve wedges from the centre, faded by a radial gradient, over a glow. The path is the
 * same for every use, so it is built once when the module loads.
 */
import { useId } from 'react'
import styles from './Rays.module.css'

const beams = Array.from({ length: 12 }, (_, index) => {
  // Degrees run clockwise from the top, as y grows downwards: 0 gives "0.00 -100.00".
  const edge = (degrees: number) => {
    const angle = (degrees / 180) * Math.PI
    return `${(Math.sin(angle) * 100).toFixed(2)} ${(-Math.cos(angle) * 100).toFixed(2)}`
  }
  // Each wedge is 13 degrees wide and leaves a gap of 17.
  return `M0 0L${edge(index * 30)}L${edge(index * 30 + 13)}z`
}).join('')

/** Light that turns slowly behind a prize. */
export function Rays({ height }: { height: number }) {
  // Keeps gradient ids apart when several Rays are mounted.
  const light = useId()
  return (
    <div className={styles.rays} style={{ height }}>
      <svg className={styles.beams} viewBox="-100 -100 200 200" aria-hidden="true">
        <radialGradient id={light} gradientUnits="userSpaceOnUse" cx="0" cy="0" r="98">
          <stop offset="0.2" stopColor="#fff" stopOpacity="0.34" />
          <stop offset="0.68" stopColor="#fff" stopOpacity="0.23" />
          <stop offset="1" stopColor="#fff" stopOpacity="0" />
        </radialGradient>
        <path d={beams} fill={`url(#${light})`} />
      </svg>
      <div className={styles.glow} />
    </div>
  )
}

import type { CSSProperties } from 'react'

/** A mask that a script sets: web views up to Chromium 119 know only the older name, which the build adds to styles. */
export const maskImage = (image: string): CSSProperties => ({ WebkitMaskImage: image, maskImage: image })

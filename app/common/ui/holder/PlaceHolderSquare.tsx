interface Props {
  width: number | string
  height: number
  color?: string
}

/** A bar in the place of a text that is still loading. */
export function PlaceHolderSquare({ width, height, color = 'var(--loading)' }: Props) {
  return <div style={{ width, height, borderRadius: 2, background: color }} />
}

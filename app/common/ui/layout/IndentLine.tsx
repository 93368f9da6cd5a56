interface Props {
  /** Of the box that the line lies in the middle of; the line's own thickness unless given. */
  height?: number
  thickness: number
  indent?: number
  endIndent?: number
  color: string
}

/** A thin line between rows. */
export function IndentLine({ height, thickness, indent = 0, endIndent = 0, color }: Props) {
  return (
    <div style={{ display: 'grid', alignItems: 'center', height: height ?? thickness }}>
      {/* Scaled, because a box thinner than the screen's own dots would not be drawn at all. */}
      <div
        style={{
          height: 1,
          margin: `0 ${endIndent}px 0 ${indent}px`,
          background: color,
          transform: `scaleY(${thickness})`,
        }}
      />
    </div>
  )
}

import encodeQR from 'qr'

interface Props {
  text: string
  className?: string
}

/** A code for cameras, drawn so that they read it also with a small picture in its middle. */
export function QrCode({ text, className }: Props) {
  const rows = encodeQR(text, 'raw', { ecc: 'quartile', border: 1 })
  const dots = rows.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h.92v.92h-.92z` : '')))
  // Without the border, for which the frame around it has room.
  const size = rows.length - 2
  return (
    <svg className={className} viewBox={`1 1 ${size} ${size}`} role="img" aria-label="下载二维码">
      <path d={dots.join('')} />
    </svg>
  )
}

import type { CSSProperties } from 'react'

export const pictureUrl = (name: string) => `${import.meta.env.BASE_URL}images/${name}.svg`

interface Props {
  /** The file's base name. */
  name: string
  width: number
  height?: number
  /** Left out where a text beside it says the same. */
  alt?: string
  className?: string
  style?: CSSProperties
}

/** One of the app's own drawn icons and pictures. */
export function Picture({ name, width, height = width, alt = '', className, style }: Props) {
  return (
    <img
      src={pictureUrl(name)}
      width={width}
      height={height}
      alt={alt}
      className={className}
      style={style}
      draggable={false}
    />
  )
}

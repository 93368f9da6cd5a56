import { type CSSProperties, type ReactNode, useCallback, useState } from 'react'
import { LoadingHolder } from '../holder/LoadingHolder.tsx'
import styles from './ImageExt.module.css'

interface Props {
  url: string | null
  width?: number | string
  height?: number | string
  /** Any corner radius: 4, "8px 8px 0 0", or "50%" for an oval. */
  radius?: number | string
  fit?: CSSProperties['objectFit']
  position?: CSSProperties['objectPosition']
  /** Shown while the picture loads; nothing unless given. */
  placeHolder?: ReactNode
  /** Shown when there is no picture to be had; nothing unless given. */
  errorWidget?: ReactNode
  /** The house's own view for both, with its little boat this large. */
  loadingDefaultSize?: number
  alt?: string
  className?: string
}

/** A picture from the network in a box of its own shape. */
export function ImageExt(props: Props) {
  const { url, width, height, radius, className = '', loadingDefaultSize: size, ...picture } = props
  if (size !== undefined) {
    picture.placeHolder ??= LoadingHolder.makeDefault({ width: size, height: size })
    picture.errorWidget ??= picture.placeHolder
  }
  return (
    <div className={`${styles.box} ${className}`} style={{ width, height, borderRadius: radius }}>
      {url ? <Loading key={url} url={url} {...picture} /> : picture.errorWidget}
    </div>
  )
}

/** Pictures that were shown before: the browser still holds them. */
const known = new Set<string>()

/** A loaded picture can still take a while to be drawn, and its place would be empty meanwhile. */
const decoded = (image: HTMLImageElement) => image.decode().catch(() => {})

type Loaded = Omit<Props, 'width' | 'height' | 'radius' | 'className' | 'loadingDefaultSize'> & {
  url: string
}

function Loading({ url, fit = 'cover', position, placeHolder, errorWidget, alt = '' }: Loaded) {
  const [state, setState] = useState<'loading' | 'arriving' | 'shown' | 'failed'>(() =>
    known.has(url) ? 'shown' : 'loading',
  )
  // What the browser still holds stands there without a fade: no flicker when a list scrolls back.
  const look = useCallback((image: HTMLImageElement | null) => {
    if (image?.complete && image.naturalWidth > 0) void decoded(image).then(() => setState('shown'))
  }, [])

  const isLost = state === 'failed'
  return (
    <>
      {isLost && errorWidget}
      {!isLost && state !== 'shown' && placeHolder && (
        <div className={`${styles.holder} ${styles[state]}`} onAnimationEnd={() => setState('shown')}>
          {placeHolder}
        </div>
      )}
      {/* A lost picture stays in the page, where `mendPictures` asks for it again. */}
      <img
        ref={look}
        src={url}
        alt={alt}
        hidden={isLost}
        className={`${styles.picture} ${styles[state]}`}
        data-state={state}
        style={{ objectFit: fit, objectPosition: position }}
        decoding="async"
        draggable={false}
        onLoad={async ({ currentTarget }) => {
          await decoded(currentTarget)
          known.add(url)
          setState((last) => (last === 'shown' ? last : 'arriving'))
        }}
        onError={() => setState('failed')}
      />
    </>
  )
}

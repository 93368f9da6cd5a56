import { type ReactNode, useState } from 'react'

interface Props {
  url: string
  /** Draws the picture once it is there, told its own size in CSS pixels of this screen. */
  builder: (url: string, width: number, height: number) => ReactNode
  loadingWidget?: ReactNode
  /** The loading view unless given. */
  errorWidget?: ReactNode
}

/** For a picture whose place depends on how large it is. */
export function NetImageLoaderWithSize(props: Props) {
  return <Measured key={props.url} {...props} />
}

function Measured({ url, builder, loadingWidget = null, errorWidget = loadingWidget }: Props) {
  const [size, setSize] = useState<{ width: number; height: number } | 'unknown' | 'failed'>('unknown')
  if (typeof size === 'object') return builder(url, size.width, size.height)
  return (
    <>
      {size === 'failed' ? errorWidget : loadingWidget}
      {/* A lost picture stays in the page, where `mendPictures` asks for it again. */}
      <img
        src={url}
        alt=""
        hidden
        onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) =>
          setSize({ width: naturalWidth / devicePixelRatio, height: naturalHeight / devicePixelRatio })
        }
        onError={() => setSize('failed')}
      />
    </>
  )
}

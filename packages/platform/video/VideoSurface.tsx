import { useCallback } from 'react'

/** Shows a player's own element; `object-fit` comes from around it. */
export function VideoSurface({ video }: { video: HTMLVideoElement }) {
  const place = useCallback(
    (box: HTMLElement | null) => {
      Object.assign(video.style, { display: 'block', width: '100%', height: '100%', objectFit: 'inherit' })
      if (box && video.parentElement !== box) box.append(video)
    },
    [video],
  )
  return <div ref={place} style={{ width: '100%', height: '100%', objectFit: 'inherit' }} />
}

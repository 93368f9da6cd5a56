import { useCallback } from 'react'

/** Shows a player's own element, marked as soon as its picture is really there. `object-fit` comes from around it. */
export function VideoSurface({ video }: { video: HTMLVideoElement }) {
  const place = useCallback(
    (box: HTMLElement | null) => {
      Object.assign(video.style, { display: 'block', width: '100%', height: '100%', objectFit: 'inherit' })
      if (!box || video.parentElement === box) return
      box.append(video)
      video.requestVideoFrameCallback(() => video.setAttribute('data-drawn', ''))
    },
    [video],
  )
  return <div ref={place} style={{ width: '100%', height: '100%', objectFit: 'inherit' }} />
}

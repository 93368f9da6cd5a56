import { useCallback } from 'react'

/** Shows a player's own element, marked once its first picture is loaded, and drawn. `object-fit` comes from around it. */
export function VideoSurface({ video }: { video: HTMLVideoElement }) {
  const place = useCallback(
    (box: HTMLElement | null) => {
      Object.assign(video.style, { display: 'block', width: '100%', height: '100%', objectFit: 'inherit' })
      if (!box || video.parentElement === box) return
      box.append(video)
      const markLoaded = () => video.setAttribute('data-loaded', '')
      if (video.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) markLoaded()
      else video.addEventListener('loadeddata', markLoaded, { once: true })
      video.requestVideoFrameCallback(() => video.setAttribute('data-drawn', ''))
    },
    [video],
  )
  return <div ref={place} style={{ width: '100%', height: '100%', objectFit: 'inherit' }} />
}

import styles from './NavigatorView.module.css'

/**
 * A blurred copy of the page below, as it stands. It is painted once, where a live blur would be worked out again at
 * each frame of what moves above it.
 */
export function StillBelow({ blur }: { blur: number }) {
  return (
    <div className={styles.still} aria-hidden inert>
      <div ref={copyPage} style={{ height: '100%', filter: `blur(${blur}px)` }} />
    </div>
  )
}

function copyPage(box: HTMLElement | null): void {
  if (!box) return
  let page = box.closest<HTMLElement>('[role=dialog]')
  while (page && !page.classList.contains(styles.page))
    page = page.previousElementSibling as HTMLElement | null
  if (!page) return
  const copy = page.cloneNode(true) as HTMLElement
  box.replaceChildren(copy)
  const copies = copy.getElementsByTagName('*')
  // The player of moving pictures gives each a layer of its own, which would be blurred at each frame as well.
  for (const film of copy.querySelectorAll<SVGElement>('svg[style*="translate3d"]'))
    film.style.transform = 'none'
  for (const [index, element] of [...page.getElementsByTagName('*')].entries()) {
    if (element.scrollHeight <= element.clientHeight) continue
    if (!/auto|scroll/.test(getComputedStyle(element).overflowY)) continue
    // What can still be scrolled would get a layer of its own, and be blurred at each frame after all.
    ;(copies[index] as HTMLElement).style.overflow = 'hidden'
    copies[index].scrollTop = element.scrollTop
  }
}

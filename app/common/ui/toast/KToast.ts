import { clausesOf } from '../text/clausesOf.ts'
import styles from './KToast.module.css'

interface ToastOptions {
  /** Short: 2 s. Long: 3.5 s. */
  duration?: 'short' | 'long'
  gravity?: 'center' | 'bottom'
  /** White on the night, for what lies above a white dialog. */
  inverseColor?: boolean
}

/** From so many signs on a message fills its lines, and is cut after the fourth. */
const long = 40

let shown: HTMLElement | null = null

/** The app's short message above everything. A newer one takes the place of the one before. */
export class KToast {
  static show(
    message: string | null,
    { duration = 'short', gravity = 'center', inverseColor = false }: ToastOptions = {},
  ): void {
    if (message === null || message === '') return
    shown?.remove()
    const toast = document.createElement('div')
    toast.classList.add(styles.toast)
    toast.classList.toggle(styles.bottom, gravity === 'bottom')
    toast.classList.toggle(styles.inverse, inverseColor)
    toast.setAttribute('role', 'status')
    if (message.length < long) toast.append(...clausesOf(message).map(draw))
    else {
      toast.classList.add(styles.long)
      toast.textContent = message
    }
    // The browser's top layer, so that neither a dialog nor a full-screen video can hide it.
    toast.popover = 'manual'
    document.body.append(toast)
    toast.showPopover()
    keepOffFields(toast)
    shown = toast
    setTimeout(() => leave(toast), duration === 'short' ? 2000 : 3500)
  }
}

function draw(clause: string): Node {
  const part = document.createElement('span')
  if (clause !== '\n') part.style.display = 'inline-block'
  part.textContent = clause
  return part
}

/** What it says is often about a field, which the fan must see. */
function keepOffFields(toast: HTMLElement): void {
  const { offsetLeft: left, offsetWidth: width, offsetHeight: height } = toast
  let top = toast.offsetTop
  const covered = () =>
    [top, top + height / 2, top + height]
      .map((y) => document.elementFromPoint(left + width / 2, y)?.closest('input, textarea'))
      .find(Boolean)
  for (let field = covered(); field; field = covered()) {
    top = field.getBoundingClientRect().top - height - 12
    if (top < 0) return
  }
  if (top !== toast.offsetTop) toast.style.margin = `${top}px auto auto`
}

async function leave(toast: HTMLElement): Promise<void> {
  if (!toast.isConnected) return
  await toast.animate({ opacity: 0 }, { duration: 200, fill: 'forwards' }).finished.catch(() => {})
  toast.remove()
  if (shown === toast) shown = null
}

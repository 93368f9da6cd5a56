import { ChangeNotifier } from '../state/ChangeNotifier.ts'

/** Reads and moves the list it was handed to, and notifies at every scroll. Serves as the ref of the scrolling element too. */
export class ScrollController extends ChangeNotifier {
  current: HTMLElement | null = null
  readonly #initialOffset: number

  constructor(initialOffset = 0) {
    super()
    this.#initialOffset = initialOffset
  }

  get offset(): number {
    return this.current?.scrollTop ?? this.#initialOffset
  }

  jumpTo(offset: number): void {
    this.current?.scrollTo({ top: offset, behavior: 'instant' })
  }

  animateTo(offset: number): void {
    this.current?.scrollTo({ top: offset, behavior: 'smooth' })
  }

  attach(element: HTMLElement): () => void {
    const notify = () => this.notifyListeners()
    this.current = element
    if (this.#initialOffset > 0) this.jumpTo(this.#initialOffset)
    element.addEventListener('scroll', notify, { passive: true })
    return () => {
      element.removeEventListener('scroll', notify)
      if (this.current === element) this.current = null
    }
  }
}

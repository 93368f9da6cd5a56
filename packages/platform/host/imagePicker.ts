import { service } from './service.ts'

/** A picture that the fan has chosen. */
export interface PickedImage {
  /** Tells the picker which one it is when it comes back as `selected`. */
  readonly id: string
  /** As the phone calls its file. */
  readonly name: string
  /** Its whole content; rejects when it is gone from the phone. */
  read(): Promise<Blob>
}

export interface PickOptions {
  max: number
  /** What is chosen already; the fan may also drop some of it. */
  selected?: readonly PickedImage[]
  /** Offers to take a photo as well. */
  camera?: boolean
  /** The fan wants more than `max`, and gets no more. */
  onTooMany?: () => void
}

export interface ImagePicker {
  /** The whole new selection; null when the fan leaves the picker without one. */
  pick(options: PickOptions): Promise<PickedImage[] | null>
}

export const imagePicker = service('imagePicker', {
  async pick({ max, selected = [], onTooMany }) {
    const files = await chooseFiles(max > 1)
    if (!files) return null
    // A browser's dialog can't show what is chosen already, so its files come on top.
    const chosen = new Map(selected.map((image) => [image.id, image]))
    for (const image of files.map(pickedFile)) chosen.set(image.id, image)
    if (chosen.size > max) onTooMany?.()
    return [...chosen.values()].slice(0, max)
  },
})

function pickedFile(file: File): PickedImage {
  const { name, size, lastModified } = file
  return { id: `${name}/${size}/${lastModified}`, name, read: async () => file }
}

function chooseFiles(multiple: boolean): Promise<File[] | null> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = 'image/*'
  input.multiple = multiple
  input.hidden = true
  document.body.append(input)
  const over = new AbortController()
  return new Promise<File[] | null>((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])])
    input.oncancel = () => resolve(null)
    if (!tellsCancel()) {
      const giveUp = () => setTimeout(resolve, 1000, null)
      window.addEventListener('focus', giveUp, { signal: over.signal })
    }
    // Without a fresh tap the browser refuses, and no event would ever tell.
    input.showPicker()
  })
    .catch(() => null)
    .finally(() => {
      over.abort()
      input.remove()
    })
}

/** Before Chromium 113 a dialog closed without a file tells nothing, but the page has the focus again. */
const tellsCancel = () => Number(navigator.userAgent.match(/Chrome\/(\d+)/)?.[1] ?? 113) >= 113

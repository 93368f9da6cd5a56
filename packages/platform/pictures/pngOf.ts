import { transport } from '../net/transport.ts'

/**
 * Draws an element as a PNG, `ratio` times its size. Waits for its pictures; one that can't be had stays out.
 * Rejects when the element is no longer on the page.
 */
export async function pngOf(element: HTMLElement, { ratio = 1 } = {}): Promise<Blob> {
  const { domToBlob } = await import('modern-screenshot')
  await Promise.all([...element.querySelectorAll('img')].map(settled))
  if (!element.isConnected) throw new Error('What is to be drawn has gone')
  // A lost picture stands there hidden, and may never come.
  const filter = (node: Node) => !(node instanceof HTMLElement && node.hidden)
  return domToBlob(element, { type: 'image/png', scale: ratio, filter, fetchFn: dataUrl })
}

async function settled(image: HTMLImageElement): Promise<void> {
  // One far below would wait for the fan to scroll.
  image.loading = 'eager'
  if (image.complete) return
  await new Promise((resolve) => {
    image.addEventListener('load', resolve, { once: true })
    image.addEventListener('error', resolve, { once: true })
  })
}

/** What the browser keeps of a picture that was merely shown lacks the right to read it. */
async function dataUrl(url: string): Promise<string | false> {
  if (!/^https?:/.test(url)) return false
  try {
    const response = await transport(url, { cache: 'reload', credentials: 'omit', headTimeout: 15_000 })
    if (!response.ok) return false
    const content = await response.blob()
    return await new Promise((resolve, reject) => {
      const reader = new FileReader()
      reader.onload = () => resolve(String(reader.result))
      reader.onerror = () => reject(reader.error)
      reader.readAsDataURL(content)
    })
  } catch {
    return false
  }
}

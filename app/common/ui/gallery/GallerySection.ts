import type { ReactNode } from 'react'

/** One component in its states. A folder's `gallery.tsx` exports a list of them, named `gallery`. */
export interface GallerySection {
  title: string
  content: ReactNode
}

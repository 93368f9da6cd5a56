import type { ReactNode } from 'react'

/** What a folder's `gallery.tsx` exports, one or a list: a component in its states. */
export interface GallerySection {
  title: string
  content: ReactNode
}

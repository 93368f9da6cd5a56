import { createContext, use, useLayoutEffect } from 'react'
import type { StatusBarStyle } from './contract.ts'

/** Colours the signs over the page that the views below stand in, also while it is covered. */
export const StatusBarContext = createContext<((style: StatusBarStyle) => void) | null>(null)

/** For a view that fills a page: while its page is on top, the signs in the status bar have this colour. */
export function useStatusBarStyle(style: StatusBarStyle): void {
  const colour = use(StatusBarContext)
  useLayoutEffect(() => colour?.(style), [colour, style])
}

export interface Insets {
  top: number
  bottom: number
}

/**
 * What the phone's bars and notch cover of the app. Styles read the same two custom properties; a host whose
 * web view reports no safe area sets them on the root element.
 */
export function insets(): Insets {
  const probe = document.createElement('div')
  probe.style.cssText =
    'position:fixed;visibility:hidden;padding-top:var(--inset-top,env(safe-area-inset-top,0px));padding-bottom:var(--inset-bottom,env(safe-area-inset-bottom,0px))'
  document.body.append(probe)
  const { paddingTop, paddingBottom } = getComputedStyle(probe)
  const found = { top: Number.parseFloat(paddingTop) || 0, bottom: Number.parseFloat(paddingBottom) || 0 }
  probe.remove()
  return found
}

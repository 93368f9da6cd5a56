export interface Insets {
  top: number
  bottom: number
}

/**
 * What the phone's bars and notch cover of the app: `--inset-top` and `--inset-bottom`, as the styles read them.
 * A host whose web view reports no safe area sets the two on the root element.
 */
export function insets(): Insets {
  const probe = document.createElement('div')
  probe.style.cssText =
    'position:fixed;visibility:hidden;padding-top:var(--inset-top);padding-bottom:var(--inset-bottom)'
  document.body.append(probe)
  const { paddingTop, paddingBottom } = getComputedStyle(probe)
  const found = { top: Number.parseFloat(paddingTop) || 0, bottom: Number.parseFloat(paddingBottom) || 0 }
  probe.remove()
  return found
}

import { service } from './service.ts'

export interface Links {
  /** Whether any app on the phone opens this address. */
  canOpen(url: string): Promise<boolean>
  /** Hands the address to the app that opens it; false when there is none. */
  open(url: string): Promise<boolean>
}

/** Whether nobody on the way can read or change what an address brings: https, and http on this machine alone. */
export function isSafeAddress(url: string): boolean {
  if (!URL.canParse(url)) return false
  const { protocol, hostname } = new URL(url)
  return (
    protocol === 'https:' || (protocol === 'http:' && /^(localhost|127\.0\.0\.1|\[::1\])$/.test(hostname))
  )
}

export const links = service('links', {
  canOpen: async (url) => isSafeAddress(url),
  async open(url) {
    if (!isSafeAddress(url)) return false
    window.open(url, '_blank', 'noopener')
    return true
  },
})

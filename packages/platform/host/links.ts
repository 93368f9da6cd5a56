import { service } from './service.ts'

export interface Links {
  /** Whether any app on the phone opens this address. */
  canOpen(url: string): Promise<boolean>
  /** Hands the address to the app that opens it; false when there is none. */
  open(url: string): Promise<boolean>
}

/** Addresses come from the server, so nothing that would run as a script of ours. */
const isWeb = (url: string) => /^(https?|mailto|tel):/i.test(url)

export const links = service('links', {
  canOpen: async (url) => isWeb(url),
  async open(url) {
    if (!isWeb(url)) return false
    window.open(url, '_blank', 'noopener')
    return true
  },
})

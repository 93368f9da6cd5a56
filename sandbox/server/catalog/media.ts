import { existsSync, statSync } from 'node:fs'

const files = new URL('../../media/files/', import.meta.url)

/**
 * What the server's answers turn into the address of a sample file. A name that isn't there is a mistake of ours,
 * which shows when the server starts.
 */
export function media(name: string): string {
  if (!existsSync(new URL(name, files))) throw new Error(`There is no sample file "${name}".`)
  return `media:${name}`
}

/** How long a voice speaks; a second takes 40 kbit. */
export const secondsOf = (voice: string) => Math.round(statSync(new URL(voice, files)).size / 5000)

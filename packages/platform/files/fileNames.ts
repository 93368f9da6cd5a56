/** Makes the name of one file from an outside text: it can't lead to another folder, and every phone can store it. */
export function fileNameOf(text: string): string {
  const name = text.replace(/[/\\:*?"<>|\p{Cc}\p{Cf}\p{Cs}]/gu, '_')
  // A phone stores 255 bytes, and an ending must still fit. Older ones take no such ends.
  const short = [...name].slice(0, 60).join('')
  return short.replace(/^[\s.~]|[\s.~]$/g, '_') || '_'
}

/** ".jpg" of a file's name or address, as it is written there; empty when there is none. */
export function fileEndingOf(nameOrAddress: string): string {
  const name = URL.canParse(nameOrAddress) ? new URL(nameOrAddress).pathname : nameOrAddress
  return name.match(/\.[a-z0-9]{1,5}$/i)?.[0] ?? ''
}

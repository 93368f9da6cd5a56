/** Makes the name of one file from an outside text: it can't lead to another folder, and every phone can store it. */
export function fileNameOf(text: string): string {
  const name = text.replace(/[/\\:*?"<>|\p{Cc}\p{Cf}\p{Cs}]/gu, '_')
  // A phone stores 255 bytes, and an ending must still fit. Older ones take no such ends.
  const short = [...name].slice(0, 60).join('')
  return short.replace(/^[\s.~]|[\s.~]$/g, '_') || '_'
}

const pictures = 'avif|bmp|gif|hei[cf]|jfif|jpe?g|png|tiff?|webp'
const films = '3gp|avi|flv|m3u8|m4v|mkv|mov|mp4|mpe?g|ts|webm|wmv'
const known = new RegExp(`\\.(${pictures}|${films}|json)$`, 'i')

/**
 * ".jpg" of a file's name or address, as it is written there. Empty when there is none, and for all but pictures, films
 * and JSON: under another one, also ".svg", a file of the web could run as a page of the app.
 */
export function fileEndingOf(nameOrAddress: string): string {
  const name = URL.canParse(nameOrAddress) ? new URL(nameOrAddress).pathname : nameOrAddress
  return name.match(known)?.[0] ?? ''
}

/** Marks a JPEG as a phone does that was held upright: it lies on its side, with a turn and a place noted in it. */
export async function phonePhoto(jpeg: Blob): Promise<Blob> {
  const directory = (entries: number[][]) => [...short(entries.length), ...entries.flat(), ...long(0)]
  const entry = (tag: number, type: number, count: number, value: number[]) => [
    ...short(tag),
    ...short(type),
    ...long(count),
    ...value,
  ]
  const main = directory([entry(0x0112, 3, 1, [...short(6), 0, 0]), entry(0x8825, 4, 1, long(38))])
  // Latitude "N", in the directory that the second entry leads to.
  const place = directory([entry(1, 2, 2, [0x4e, 0, 0, 0])])
  const tiff = [0x4d, 0x4d, ...short(42), ...long(8), ...main, ...place]
  const exif = [...[...'Exif'].map((letter) => letter.charCodeAt(0)), 0, 0, ...tiff]
  const marked = [0xff, 0xd8, 0xff, 0xe1, ...short(exif.length + 2), ...exif]
  return new Blob([new Uint8Array(marked), jpeg.slice(2)], { type: 'image/jpeg' })
}

const short = (value: number) => [value >> 8, value & 255]
const long = (value: number) => [...short(value >> 16), ...short(value & 65535)]

import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'

const colours = new Map([
  ['1', 'linear-gradient(90deg, #701ce8, #a93cf5)'],
  ['4', 'linear-gradient(90deg, #ff8700, #fda659)'],
])
const characters = new Intl.Segmenter('zh')

/** Only the first label counts, and its time is judged by when the video was read: a shown list keeps its tags. */
export function videoLabel({ lables, timeStamp }: VideoItemBean): { text: string; colour: string } | null {
  const first = lables?.[0] ?? null
  const colour = colours.get(first?.label ?? '') ?? null
  if (first === null || colour === null || !first.labelText) return null
  const now = timeStamp ?? 0
  if (first.startAt !== null && now < first.startAt) return null
  if (first.endAt !== null && first.endAt !== 0 && now > first.endAt) return null
  const text = [...characters.segment(first.labelText)].slice(0, 6)
  return { text: text.map(({ segment }) => segment).join(''), colour }
}

import { portraits } from './pictures.mjs'

// One row for each film that every star has. It begins as the picture `cover`, and ends as it began.
// push: how much the camera comes nearer on the way. Two seconds are one bar of the tune.
const table = {
  live: { cover: 'video', size: [768, 432], seconds: 8, mood: 'stage', push: 0.05 },
  song: { cover: 'song', size: [768, 432], seconds: 6, mood: 'song', push: 0.04 },
  pier: { cover: 'pier', size: [768, 432], seconds: 10, mood: 'song', push: 0.03 },
  call: { cover: 'call', size: [540, 960], seconds: 8, mood: 'call', push: 0.04 },
}

export const films = portraits.flatMap(({ name, star, svg }) =>
  Object.entries(table)
    .filter(([, film]) => name === `${star}-${film.cover}`)
    .map(([film, row]) => ({ ...row, name: `${star}-${film}`, star, svg })),
)

/** The film that also comes as an HLS list. */
export const streamed = 'lanlan-live'

/** The films whose middle also moves as the cover of an upright card. */
export const movingCovers = ['motang-live', 'shuoye-live', 'maiyu-live']

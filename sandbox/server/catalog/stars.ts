import { type StarKey, stars as samples } from '../../media/stars.ts'
import { media } from './media.ts'

/** The sample stars with the ids by which the server knows them. */
export const stars = samples.map((star, index) => ({ ...star, id: index + 1 }))

export const starOf = (key: StarKey) => stars.find((star) => star.key === key)!

/** A star as the alarm pages know it. */
export const albumOf = ({ id, key, name }: (typeof stars)[number]) => ({
  cover_img: media(`${key}-portrait.webp`),
  detail_back: media(`${key}-pier.webp`),
  id,
  /** Among the first that the alarm page shows. */
  is_index: id <= 3 ? 1 : 0,
  name,
  version: '1',
})

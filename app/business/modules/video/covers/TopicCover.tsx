import type { OpenCover } from '../options.ts'
import { PausedCoverState } from './PausedCoverState.ts'
import { PlainCover } from './PlainCover.tsx'

/** The cover of a community post's video. */
export const open: OpenCover = (player, life) => {
  const cover = life.own(new PausedCoverState(player))
  cover.start()
  return <PlainCover cover={cover} />
}

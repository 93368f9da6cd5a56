import { PullState, type RefreshHeader } from '#platform'

/** A pull that shows in the list's own picture header. */
export const linkedPull = () =>
  ({
    extent: 70,
    triggerDistance: 70,
    completeDuration: 500,
    floating: true,
    link: new PullState(),
  }) satisfies RefreshHeader

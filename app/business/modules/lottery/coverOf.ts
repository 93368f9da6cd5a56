import type { Toys } from '#business/bean/lottery/Toys.ts'

/** A toy that the fan doesn't have is grey. */
export const coverOf = ({ count, toyCover, grayCover }: Toys) => ((count ?? 0) > 0 ? toyCover : grayCover)

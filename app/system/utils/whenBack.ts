import type { Life } from '#platform'
import { afterLongAbsence } from './afterLongAbsence.ts'

/**
 * Runs whenever the fan comes back to a page: from one above it, or to the app after long. What a covered page shows is
 * looked at again only when it is seen.
 */
export function whenBack(life: Life, react: () => void): void {
  life.onUncover(react)
  afterLongAbsence(life, () => life.covered || react())
}

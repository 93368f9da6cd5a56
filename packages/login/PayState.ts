/** How a payment ended. */
export const PayState = { success: 'success', failed: 'failed', cancel: 'cancel' } as const
export type PayState = (typeof PayState)[keyof typeof PayState]

/** The phone's word for an outcome, of a login too; one that we don't know is a failure. */
export function outcomeOf(word: unknown): PayState {
  return word === 'success' || word === 'cancel' ? word : PayState.failed
}

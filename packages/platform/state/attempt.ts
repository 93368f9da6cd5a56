/** Runs code of others: its failure is reported, and stops nothing. Null then. */
export function attempt<T>(run: () => T): T | null {
  try {
    return run()
  } catch (error) {
    reportError(error)
    return null
  }
}

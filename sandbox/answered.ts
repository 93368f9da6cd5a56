import { world } from './testing.ts'

/** What the test's world has yet to answer. */
const asked = new Set<Promise<unknown>>()
const { fetch } = window

window.fetch = (input, init) => {
  const answer = fetch(input, init)
  const address = input instanceof Request ? input.url : String(input)
  if (address.startsWith(world.address)) {
    const whole = answer
      .then((response) => response.clone().arrayBuffer())
      .catch(() => {})
      .finally(() => asked.delete(whole))
    asked.add(whole)
  }
  return answer
}

/** Waits until the server has answered all that the app has asked, and what it asks because of that. */
export async function answered(): Promise<void> {
  do {
    await Promise.all(asked)
    await new Promise((resolve) => setTimeout(resolve))
  } while (asked.size > 0)
}

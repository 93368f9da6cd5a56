import type { Fault, ReceivedRequest } from './server/World.ts'

/** What a test sees of a world, and does to it, from outside the server. */
export class WorldControl {
  readonly address: string
  #hasFaults = false

  constructor(address: string) {
    this.address = address
  }

  /** What the server received, in order; of one path when it is given. */
  async requests(path?: string): Promise<ReceivedRequest[]> {
    const all: ReceivedRequest[] = await (await fetch(`${this.address}/control/requests`)).json()
    return path === undefined ? all : all.filter((request) => request.path === path)
  }

  /** What each request of a path said, in its query or its form. */
  async fields(path: string): Promise<Record<string, string>[]> {
    const requests = await this.requests(path)
    return requests.map(({ query, body }) => Object.fromEntries([...query, ...new URLSearchParams(body)]))
  }

  /** Makes a path fail or answer something else, as this `data` of a good answer; the newest fault of a path counts. */
  async fault(path: string, { data, ...fault }: Omit<Fault, 'path'> & { data?: unknown }): Promise<void> {
    this.#hasFaults = true
    const answer = data === undefined ? {} : { body: JSON.stringify({ code: 0, msg: '', data }) }
    await fetch(`${this.address}/control/faults`, {
      method: 'POST',
      body: JSON.stringify({ path, ...answer, ...fault }),
    })
  }

  /** Keeps a path's answers back, for good unless the returned function lets go all that are held. */
  async hold(path: string, fault: Parameters<WorldControl['fault']>[1] = {}): Promise<() => Promise<void>> {
    await this.fault(path, { ...fault, held: true })
    return async () => void (await fetch(`${this.address}/control/held`, { method: 'POST' }))
  }

  /** Every path answers as it should again, also what is held. */
  async clearFaults(): Promise<void> {
    if (!this.#hasFaults) return
    this.#hasFaults = false
    await fetch(`${this.address}/control/faults`, { method: 'DELETE' })
  }

  /** Forgets what was received; with `all` the faults too, and the fans with their state. */
  async reset({ all = false } = {}): Promise<void> {
    if (all) await this.clearFaults()
    await fetch(`${this.address}${all ? '?all' : ''}`, { method: 'DELETE' })
  }
}

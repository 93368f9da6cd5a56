import { Login, LoginType } from '#login'
import type { Platform } from '#platform'
import { SandboxHost } from './host/SandboxHost.ts'
import type { Fault, ReceivedRequest } from './server/World.ts'
import { sandboxSettings } from './settings.ts'

/** This test file's own world of the sandbox server. */
class TestWorld {
  readonly name = `test-${crypto.randomUUID().slice(0, 8)}`
  readonly address = `http://localhost:${location.port}/~sandbox/${this.name}`

  /** What the server received, in order; of one path when it is given. */
  async requests(path?: string): Promise<ReceivedRequest[]> {
    const all: ReceivedRequest[] = await (await fetch(`${this.address}/control/requests`)).json()
    return path === undefined ? all : all.filter((request) => request.path === path)
  }

  /** Makes a path fail, stall or answer something else; the newest fault of a path holds. */
  async fault(path: string, fault: Omit<Fault, 'path'>): Promise<void> {
    await fetch(`${this.address}/control/faults`, {
      method: 'POST',
      body: JSON.stringify({ path, ...fault }),
    })
  }

  async clearFaults(): Promise<void> {
    await fetch(`${this.address}/control/faults`, { method: 'DELETE' })
  }

  /** Forgets what was received; with `all` the fans and their state too. */
  async reset({ all = false } = {}): Promise<void> {
    await fetch(`${this.address}${all ? '?all' : ''}`, { method: 'DELETE' })
  }
}

export const world = new TestWorld()

/** The phone that the app under test runs on. A new one replaces it for all later calls. */
export let host = new SandboxHost()

export function startHost(platform: Platform): SandboxHost {
  host = new SandboxHost(platform)
  window.xinggang = { host, settings: sandboxSettings(world.name) }
  return host
}

startHost('android')

/** Logs the fan in: with an account, as everything below "/u/" wants it, or with the phone alone. */
export async function logIn(type: LoginType = LoginType.qq): Promise<void> {
  Login.host = sandboxSettings(world.name).loginHost ?? ''
  await new Promise<void>((resolve) => Login.login(type, { listener: () => resolve() }))
}

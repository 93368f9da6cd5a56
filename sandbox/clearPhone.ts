import { cdp } from 'vitest/browser'

const session = cdp() as unknown as { send(method: string, params: object): Promise<unknown> }

/** Takes all files and databases away under the running app, as a phone does that needs the room. */
export async function clearPhone(): Promise<void> {
  const storageTypes = 'file_systems,indexeddb'
  await session.send('Storage.clearDataForOrigin', { origin: location.origin, storageTypes })
}

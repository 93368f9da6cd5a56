import { devTools } from './devTools.ts'

/** Takes all files and databases away under the running app, as a phone does that needs the room. */
export async function clearPhone(): Promise<void> {
  const storageTypes = 'file_systems,indexeddb'
  await devTools.send('Storage.clearDataForOrigin', { origin: location.origin, storageTypes })
}

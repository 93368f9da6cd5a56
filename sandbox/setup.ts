// A test file imports testing.ts itself; loaded as the setup file it would be there twice, with two worlds.
import './testing.ts'

// The file before this one ran in the same browser.
localStorage.clear()
sessionStorage.clear()
for (const { name } of await indexedDB.databases()) {
  await new Promise((done) => {
    const removal = indexedDB.deleteDatabase(name ?? '')
    removal.onsuccess = removal.onerror = removal.onblocked = done
  })
}
const files = await navigator.storage.getDirectory()
for await (const name of files.keys()) await remove(name)

/** The last file's workers may hold theirs a moment longer. */
async function remove(name: string, tries = 20): Promise<void> {
  try {
    await files.removeEntry(name, { recursive: true })
  } catch (error) {
    if (tries === 0) throw error
    await new Promise((done) => setTimeout(done, 50))
    await remove(name, tries - 1)
  }
}

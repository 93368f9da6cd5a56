/** Forgets all that the app has stored. Self-contained, since the sandbox also writes it into a page of its own. */
export async function cleanBrowser(): Promise<void> {
  localStorage.clear()
  sessionStorage.clear()
  for (const { name } of await indexedDB.databases()) {
    await new Promise((done) => {
      const removal = indexedDB.deleteDatabase(name ?? '')
      removal.onsuccess = removal.onerror = removal.onblocked = done
    })
  }
  const files = await navigator.storage.getDirectory()
  for await (const name of files.keys()) {
    // Workers of the page before this one may hold theirs a moment longer.
    for (let tries = 20; tries >= 0; tries--) {
      try {
        await files.removeEntry(name, { recursive: true })
        break
      } catch (error) {
        if (tries === 0) throw error
        await new Promise((done) => setTimeout(done, 50))
      }
    }
  }
}

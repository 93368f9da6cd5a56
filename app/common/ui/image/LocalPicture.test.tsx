/*
 * Writes two pictures of different widths to one path, one after the other, and reads the drawn
 * width back from the browser, so a picture kept from the first write would be noticed. Over the
 * component's whole life it also counts the object URLs that are made against those that are
 * revoked.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { localFiles } from '#platform'
import { LocalPicture } from './LocalPicture.tsx'

const square = (size: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}"><rect width="9" height="9"/></svg>`
const write = (size: number) =>
  localFiles.write('/tmp/slot.svg', new Blob([square(size)], { type: 'image/svg+xml' }))

test('a picture that was written over shows anew, and no address is left behind', async () => {
  // Both spies still call the real functions, so pictures load as usual while the calls are
  // counted.
  const made = vi.spyOn(URL, 'createObjectURL')
  const revoked = vi.spyOn(URL, 'revokeObjectURL')
  const width = () => (page.getByRole('img').element() as HTMLImageElement).naturalWidth
  await write(20)
  const { rerender, unmount } = await render(<LocalPicture path="/tmp/slot.svg" key={1} alt="截图" />)
  await vi.waitFor(() => expect(width()).toBe(20), { timeout: 10_000 })
  await write(30)
  // The path is unchanged and the component reads the file only when its path changes, so the new
  // key is what mounts it afresh and makes it read again.
  await rerender(<LocalPicture path="/tmp/slot.svg" key={2} alt="截图" />)
  await vi.waitFor(() => expect(width()).toBe(30), { timeout: 10_000 })
  await unmount()
  // Cleanup revokes in a promise callback, which runs after the unmount, hence the wait.
  await vi.waitFor(() => expect(revoked.mock.calls).toHaveLength(made.mock.calls.length), { timeout: 10_000 })
})

import { FileCache } from '#common/http/FileCache.ts'

/** For tests of what keeps files: opening their index takes a busy machine longer than a test waits for what it looks for. */
export async function openFileIndex(): Promise<void> {
  await FileCache.getPath(new URL('/~sandbox/media/lanlan-avatar.webp', location.origin).href)
}

import { FileCache } from '#common/http/FileCache.ts'
import { PermissionManager } from '#common/permission/PermissionManager.ts'
import { granted, PermissionScene } from '#common/permission/PermissionScene.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { tellFileFailure } from '#common/ui/toast/tellFileFailure.ts'
import { isSafeAddress, localFiles } from '#platform'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { PlatformManager } from './PlatformManager.ts'

/** `refused` when the fan doesn't let the app into the album. */
export type AlbumOutcome = 'saved' | 'refused' | 'failed'

/** What the fan reads of each outcome; null says nothing. */
type Texts = Partial<Record<AlbumOutcome, string | null>>

/**
 * Saves a picture or video to the phone's album: one of the web, a file of the app's own, or one just made. Asks for
 * the permission first and tells the fan how it went. Never rejects, and says "saved" only after the phone did.
 */
export async function saveToAlbum(
  what: { url: string } | { path: string } | { content: Blob; ending: string },
  texts: Texts = {},
): Promise<AlbumOutcome> {
  const outcome = await save(what).catch((error): AlbumOutcome => {
    LogUtil.error({ tag: 'saveToAlbum', msg: `${error}` })
    return 'failed'
  })
  const usual = { saved: K.alreadySavedToAlbum, refused: K.save_failed, failed: K.save_failed }
  const text = { ...usual, ...texts }[outcome]
  if (outcome === 'failed') await tellFileFailure(text)
  else KToast.show(text)
  return outcome
}

async function save(what: Parameters<typeof saveToAlbum>[0]): Promise<AlbumOutcome> {
  if ((await PermissionManager.get().request(PermissionScene.storage)) !== granted) return 'refused'
  if ('path' in what) return hand(what.path)
  if ('url' in what) return isSafeAddress(what.url) ? hand(await FileCache.getPath(what.url)) : 'failed'

  const path = `${await localFiles.directory('temporary')}/album/${crypto.randomUUID()}${what.ending}`
  await localFiles.write(path, what.content)
  try {
    return await hand(path)
  } finally {
    await localFiles.remove(path)
  }
}

async function hand(path: string): Promise<AlbumOutcome> {
  return (await PlatformManager.get()?.save2AlbumWithPath(path)) === true ? 'saved' : 'failed'
}

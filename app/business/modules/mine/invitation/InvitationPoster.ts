import { saveToAlbum } from '#common/share/saveToAlbum.ts'
import { ChangeNotifier, localFiles } from '#platform'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'

export interface Invitation {
  uid: number | null
  nickname: string | null
  avatar: string | null
  /** Friends type it once they have the app. */
  code: string
}

const tag = 'InvitationDialog'
const pathKey = 'key_shared_pic_path'
const ownerKey = 'key_shared_pic_owner'

/** The invitation as a picture: made once for each fan, kept for sharing, and saved to the album. */
export class InvitationPoster extends ChangeNotifier {
  /** How the album took it. */
  state: 'idle' | 'saving' | 'saved' | 'refused' | 'failed' = 'idle'
  /** The picture to share; null until there is one. */
  path: string | null = null
  readonly #owner: string
  readonly #draw: () => Promise<Blob>

  constructor({ uid, nickname, avatar, code }: Invitation, draw: () => Promise<Blob>) {
    super()
    this.#owner = JSON.stringify([uid, nickname, avatar, code])
    this.#draw = draw
  }

  async doSaveTask(): Promise<void> {
    const path = `${await localFiles.directory('support')}/invitation.png`
    if (await this.#isKept(path)) {
      LogUtil.log({ tag, msg: '已有保存的用于分享图片' })
      return this.#turn('saved', path)
    }
    this.#turn('saving')
    // The fan sees the invitation before the phone asks for the album.
    await FutureUtil.wait(3000)
    if (this.isDisposed) return
    try {
      const picture = await this.#draw()
      // What is left of another fan's must not pass for this one.
      await Prefs.setString(pathKey, '')
      await localFiles.write(path, picture)
    } catch (error) {
      LogUtil.error({ tag, msg: `doSaveTask(), ${error}` })
      return this.#turn('failed')
    }
    this.#turn('saving', path)
    const outcome = await saveToAlbum({ path }, { saved: null, refused: null, failed: null })
    if (outcome === 'saved') {
      await Prefs.setString(ownerKey, this.#owner)
      await Prefs.setString(pathKey, path)
    }
    this.#turn(outcome, path)
  }

  async #isKept(path: string): Promise<boolean> {
    const kept = await Prefs.get(pathKey, 'string', '').catch(() => '')
    const owner = await Prefs.get(ownerKey, 'string', '').catch(() => '')
    return kept === path && owner === this.#owner && (await localFiles.stat(path)) !== null
  }

  #turn(state: InvitationPoster['state'], path: string | null = null): void {
    this.state = state
    this.path = path
    this.notifyListeners()
  }
}

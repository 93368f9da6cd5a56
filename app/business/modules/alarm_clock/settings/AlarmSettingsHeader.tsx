/*
 * Draws the head of the settings page: the alarm's picture as the ground, its texts, and a button
 * that plays its sound from the phone's storage. The texts and paths are read from the model's
 * alarm as it renders, while the play button follows the audio player. The back arrow goes to the
 * model, which decides whether the page may close.
 */
import { HeaderTitle } from '#business/ui/header/HeaderTitle.tsx'
import { LocalPicture } from '#common/ui/image/LocalPicture.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { HeaderFoot, HeaderPicture, HeaderWithRefresh } from '#common/ui/refresh/HeaderWithRefresh.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { serviceLocator, useNotifier, useProvided } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { isPlaying } from '../flow/isPlaying.ts'
import styles from './AlarmSettingsHeader.module.css'
import { type AlarmSettingsModel, Purpose } from './AlarmSettingsModel.ts'

/** The alarm over its own blurred picture. */
export function AlarmSettingsHeader({ model }: { model: AlarmSettingsModel }) {
  // These fields are read without a subscription, so a later change to the alarm alone doesn't
  // redraw them.
  const { localImagePath, desc, desc2 } = model.alarm
  return (
    <HeaderWithRefresh
      expandedHeight={270}
      contentDelegate={{
        // The header calls this with its scroll state, which is passed on to the title.
        build: ({ isScrolled }) => (
          <>
            <HeaderPicture>
              <div className={styles.ground}>
                <LocalPicture path={localImagePath ?? ''} />
              </div>
            </HeaderPicture>
            <HeaderFoot>
              <div className={styles.alarm}>
                <Voice model={model} />
                <b>{desc}</b>
                <small>{desc2}</small>
              </div>
            </HeaderFoot>
            <HeaderTitle title="设置闹钟" isScrolled={isScrolled} onBack={model.back} />
          </>
        ),
      }}
    />
  )
}

function Voice({ model }: { model: AlarmSettingsModel }) {
  const { localIconPath, localAlarmPath, mediaId } = model.alarm
  const uri = `file://${localAlarmPath}`
  // Besides the address the mediaId is compared, and play() below hands over the same one.
  const playing = useNotifier(useProvided(AudioPlayer), (player) => isPlaying(player, mediaId, uri))
  // Runs on a tap, where hooks aren't allowed, so the player comes from the locator. Whether to
  // pause or play follows what the button showed at the last render.
  const turn = () => {
    const player = serviceLocator.get(AudioPlayer)
    // One that isn't set yet can't be deleted.
    const wayOut = model.purpose === Purpose.modify ? '删除后重新设置' : '重新设置这个闹钟'
    // The file may be gone from the phone, so the message tells the fan how to get the sound back.
    const onError = () => KToast.show(`铃声不见了，请${wayOut}`)
    void (playing ? player.pause() : player.play(uri, { mediaId, onError }))
  }
  return (
    <button type="button" className={styles.voice} aria-label={playing ? '停止试听' : '试听'} onClick={turn}>
      <LocalPicture path={localIconPath ?? ''} className={styles.icon} />
      <Picture name={playing ? 'alarm_playing_ic' : 'alarm_try_playing_ic'} width={20} />
    </button>
  )
}

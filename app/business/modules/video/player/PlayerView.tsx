import { memo } from 'react'
import { Spinner } from '#common/ui/Spinner.tsx'
import { type ChangeNotifier, useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { DisplayMode, PlayMode } from '../PlayMode.ts'
import styles from './PlayerView.module.css'
import type { ZestyPlayer } from './ZestyPlayer.ts'

/** A video under its cover. Its neighbours' comings and goings are none of its business. */
export const PlayerView = memo(function PlayerView({ player }: { player: ZestyPlayer }) {
  useNotifier(player)
  const { surface } = player
  const fit = player.displayMode === DisplayMode.Covered ? styles.covered : styles.whole
  return (
    <div className={styles.player}>
      <div className={surface ? `${styles.loading} ${styles.over}` : styles.loading}>
        {player.loadingWidget ?? <Still player={player} />}
      </div>
      {surface && <div className={`${styles.video} ${fit}`}>{surface}</div>}
      <Waiting player={player} />
      {player.cover}
    </div>
  )
})

function Still({ player }: { player: ZestyPlayer }) {
  const { jpg } = player.itemBean
  const look = player.mode === PlayMode.Feed ? styles.still : styles.blurred
  return jpg && <img src={jpg} alt="" className={look} draggable={false} />
}

/** For the first picture, or for the network in the middle of the video; one that failed waits for the fan. */
function Waiting({ player }: { player: ZestyPlayer }) {
  const { controller, surface, loadingWidget } = player
  const isWaiting = useNotifier<ChangeNotifier, boolean>(controller ?? player, () => {
    const { error = null, isBuffering = false } = controller?.value ?? {}
    return error === null && (isBuffering || !(surface || loadingWidget))
  })
  return (
    isWaiting && (
      <div className={styles.waiting}>
        <Spinner />
        {K.loading}
      </div>
    )
  )
}

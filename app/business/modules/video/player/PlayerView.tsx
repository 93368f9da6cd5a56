import { memo } from 'react'
import { Spinner } from '#common/ui/Spinner.tsx'
import { useNotifier } from '#platform'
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
        {player.loadingWidget ?? <Loading player={player} />}
      </div>
      {surface && <div className={`${styles.video} ${fit}`}>{surface}</div>}
      {player.cover}
    </div>
  )
})

function Loading({ player }: { player: ZestyPlayer }) {
  const { jpg } = player.itemBean
  return (
    <>
      {jpg && (
        <img
          src={jpg}
          alt=""
          className={player.mode === PlayMode.Feed ? styles.still : styles.blurred}
          draggable={false}
        />
      )}
      <div className={styles.waiting}>
        <Spinner />
        {K.loading}
      </div>
    </>
  )
}

/*
 * Offers the games by which a fan can earn points for a star, each with today's contribution.
 * Choosing one closes the dialog, notes star and game in StarRankGameDataStore and opens the
 * game's web page. When the game is closed, the balance is refreshed. Showing the dialog is
 * reported as action 1, leaving it as action 2.
 */
import { StarRankGameDataStore } from '#business/api/star_rank/StarRankGameDataStore.ts'
import type { StarRankGameData } from '#business/bean/star_rank/StarRankGameData.ts'
import type { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { toGameWebPage } from '#business/modules/webpage/toGameWebPage.ts'
import { StarRankGamePickReporter } from '#business/report/star_rank/StarRankGamePickReporter.ts'
import { DialogContainerWithClose } from '#common/ui/dialog/card/DialogContainerWithClose.tsx'
import { blurred } from '#common/ui/dialog/grounds.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { rootNavigator, serviceLocator } from '#platform'
import styles from './StarRankGameVoteDialog.module.css'

/** The games whose best scores of the day become points for the star. */
export class StarRankGameVoteDialog {
  static show(games: readonly StarRankGameData[], star: StarRankInfo): void {
    // The game's name is empty unless one was chosen, which tells a choice from a mere closing, as
    // both report action 2.
    const report = (action: number, gamename = '') =>
      StarRankGamePickReporter.reportEx(action, {
        pkname: String(star.pickId),
        starname: star.name,
        gamename,
      })
    // A tap beside the card doesn't close it, as barrierDismissible is false.
    rootNavigator.dialog(
      (_life, dialog) => {
        const play = (game: StarRankGameData) => {
          // A second tap while the dialog is already closing would otherwise open another game and
          // report it too.
          if (!dialog.isOpen) return
          dialog.close()
          playFor(star, game)
          report(2, game.name ?? '')
        }
        return (
          <DialogContainerWithClose dialog={dialog} onCloseDialog={() => report(2)}>
            <section className={styles.card}>
              <Picture name="starrank_game_logo" width={200} height={110} className={styles.logo} />
              <h2 className={styles.title}>玩游戏赢积分</h2>
              <p className={styles.note}>*今日当前idol玩游戏贡献总分=所有游戏最高分相加</p>
              {games.map((game, index) => (
                <div key={game.type} className={styles.game}>
                  <button type="button" className={styles.play} onClick={() => play(game)}>
                    游戏{index + 1}:{game.name}
                    <Picture name="icon_back" width={8} height={14} className={styles.arrow} />
                  </button>
                  今日已为{star.name}贡献{game.points}分
                </div>
              ))}
            </section>
          </DialogContainerWithClose>
        )
      },
      { ...blurred, barrierDismissible: false },
    )
    report(1)
  }
}

/**
 * The store is shared, so it is filled before the game's page opens. Only the fields named here
 * are replaced, and nper is set to null so that none from before remains. The points so far go in
 * as hightScore.
 */
function playFor({ id, name }: StarRankInfo, { link, type, points }: StarRankGameData): void {
  Object.assign(StarRankGameDataStore, { nper: null, hightScore: points, starid: id, starName: name, type })
  const user = serviceLocator.get(UserModel)
  // The user is looked up now and kept for the moment the game closes. A missing link is passed as
  // an empty string.
  toGameWebPage(link ?? '', { onCloseGame: () => user.tryRefreshMyBalance() })
}

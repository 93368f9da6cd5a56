/*
 * Opens a dialog with the points the fan gave in one period. `show` makes an `Answer` for the
 * request, starts it and gives it to `Score`, which draws anew as the answer changes. The dialog
 * thus opens at once and fills in later.
 */
import { StarRankApi } from '#business/api/star_rank/StarRankApi.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import type { PickMe } from '#business/bean/star_rank/PickMe.ts'
import { ShowDialogWithClose } from '#common/ui/dialog/card/ShowDialogWithClose.tsx'
import { pictureUrl } from '#common/ui/Picture.tsx'
import { GradientText } from '#common/ui/text/GradientText.tsx'
import { Message } from '#common/ui/text/Message.tsx'
import { useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { NumUtil } from '#system/utils/NumUtil.ts'
import styles from './StarRankScoreDialog.module.css'

/** What the fan gave in a period, in all and to each star. */
export class StarRankScoreDialog {
  static show(periodId: number): void {
    const answer = new Answer(() => StarRankApi.starRankPickMe(periodId))
    void answer.load()
    const dialog = ShowDialogWithClose.show({ childWidget: <Score answer={answer} /> })
    // The answer belongs to this one dialog, so it is let go when the dialog closes, however that
    // comes about.
    void dialog.closed.then(() => answer.dispose())
  }
}

function Score({ answer }: { answer: Answer<PickMe> }) {
  // Until one of these is set the head stays bare, so that no 0 is shown as if it were the result.
  // A fan without points gets a line saying so; a failure gets an alert instead of the list. Null
  // points of a star count as 0.
  const { data, hasFailed } = useNotifier(answer)
  return (
    <section className={styles.card}>
      <div
        className={styles.head}
        style={{ backgroundImage: `url(${pictureUrl('starrank_score_dialog_bg')})` }}
      >
        {(data || hasFailed) && (
          <>
            <GradientText text={String(data?.total ?? 0)} gradient="linear-gradient(#fff6a4, #ffdd2a)" />
            积分
          </>
        )}
      </div>
      {data && (
        <>
          <h2 className={styles.title}>我的本期活动总贡献</h2>
          {data.stars?.map(({ name, points }, index) => (
            <p key={name} className={styles.star}>
              <b>
                {index + 1}.{name}
              </b>
              我已贡献:
              <span>{NumUtil.formatNumDisplay_CN(points ?? 0)}积分</span>
            </p>
          ))}
          {!data.stars?.length && <p className={styles.message}>还没有贡献过积分</p>}
        </>
      )}
      {hasFailed && (
        <p className={styles.message} role="alert">
          <Message text={K.load_failed_tips} />
        </p>
      )}
    </section>
  )
}

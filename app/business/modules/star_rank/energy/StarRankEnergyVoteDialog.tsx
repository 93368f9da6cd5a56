/*
 * Asks for a number of points in a dialog and shows their price while the fan types. `Amount`
 * turns the text into a number and passes it on, from the button or the keyboard alike. `show`
 * checks it, closes the dialog and calls `onVote` with the energy and the points; the paying
 * itself is the caller's work.
 */
import { useState } from 'react'
import { StarRankDialogReporter } from '#business/report/star_rank/StarRankDialogReporter.ts'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { ShowDialogWithClose } from '#common/ui/dialog/card/ShowDialogWithClose.tsx'
import { TextField } from '#common/ui/field/TextField.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { HeadedCard } from '../ui/HeadedCard.tsx'
import { scoreToEnergy } from './energyPrices.ts'
import styles from './StarRankEnergyVoteDialog.module.css'

type OnVote = (energy: number, points: number) => void

/**
 * The highest number of points in one exchange; 99,999 itself is still accepted.
 */
const most = 99_999

/** Takes an amount of the fan's own. */
export class StarRankEnergyVoteDialog {
  static show(starName: string | null, onVote: OnVote): void {
    ShowDialogWithClose.show({
      childWidget: (dialog) => (
        <HeadedCard title={`为${starName}打榜`}>
          <Amount
            onVote={(points) => {
              // The second of two quick taps must not pay again.
              if (!dialog.isOpen) return
              // Checked before closing, so the dialog stays open and the amount can be corrected.
              if (points > most) return KToast.show('每次最多兑换99999奥', { inverseColor: true })
              // Closing comes before `onVote`, as the check of `isOpen` above relies on it. An
              // amount of 0 or less closes the dialog too, but ends in a message.
              dialog.close()
              if (points > 0) onVote(scoreToEnergy(points), points)
              else KToast.show('积分不能为0')
            }}
          />
        </HeadedCard>
      ),
    })
    StarRankDialogReporter.reportEx(1, { pop_type: 3, star_name: starName })
  }
}

function Amount({ onVote }: { onVote: (points: number) => void }) {
  const [text, setText] = useState('')
  // The whole text must be digits, with a sign at most: "70" is 70 and "-5" is -5, while "" and
  // "1.5" count as 0. The price follows this number, and `show` turns away what is not above 0.
  const points = /^[+-]?\d+$/.test(text) ? Number(text) : 0
  return (
    <div className={styles.body}>
      <label className={styles.amount}>
        贡献
        <TextField
          value={text}
          onChange={setText}
          onSubmit={() => onVote(points)}
          inputMode="numeric"
          enterKeyHint="done"
          className={styles.field}
        />
        积分
      </label>
      <p className={styles.price}>消耗{scoreToEnergy(points)}澄悦能量</p>
      <MainButton width={190} onClick={() => onVote(points)}>
        打榜
      </MainButton>
    </div>
  )
}

/*
 * Tells the fan how much energy an exchange brought and reports the visit under the given welfare.
 * One reporter serves the whole visit: it sends 1 before the dialog is asked for, then goes to
 * showPrize, which calls it with 2, 3 or 4 depending on how the fan leaves.
 */
import { WelfareVirtualExchange } from '#business/report/welfare/WelfareVirtualExchange.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { GradientText } from '#common/ui/text/GradientText.tsx'
import type { EntryHandle } from '#platform'
import { Rays } from '../ui/Rays.tsx'
import styles from './prizes.module.css'
import { showPrize } from './showPrize.tsx'

/** Energy that a reward brought. */
export class LotteryExchangeEnergyDialog {
  /** The reward's id and name go into the usage rows. */
  static show(count: number, welfare: { id: number | null; name: string | null } | null = null): EntryHandle {
    // Without a welfare both fields are undefined. An id of 0 still becomes "0", because the
    // optional chain stops only at null and undefined.
    const row = { welfare_id: welfare?.id?.toString(), welfare_title: welfare?.name }
    const report = (action: number) => WelfareVirtualExchange.reportEx(action, row)
    report(1)
    return showPrize(
      <div className={styles.stage} style={{ height: 345 }}>
        <Rays height={345} />
        <Picture name="lottery_icon_energy_large" width={256} className={styles.thing} />
        <h2 className={styles.title}>恭喜你成功兑换</h2>
        <p className={styles.count}>
          <GradientText text={`${count}澄悦能量`} gradient="linear-gradient(90deg, #ffd97c, #f6a742)" />
        </p>
      </div>,
      { onLeaving: report },
    )
  }
}

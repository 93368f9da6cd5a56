/*
 * Draws the shop's stall of energy rates, with a button to the tasks in its head. Goods listens to
 * the shared answer and shows its rates, a spinner or a failure with a retry. A tapped rate
 * travels back up to EnergyPanel, which starts tryExchange with it. The panel keeps no state of
 * its own: the answer and the ref come from outside, and so does the first load.
 */
import type { RefObject } from 'react'
import type { Answer } from '#business/base/answer/Answer.ts'
import { AnswerFailure } from '#business/base/answer/AnswerFailure.tsx'
import type { EnergyExchangeRate } from '#business/bean/shop/EnergyExchangeRate.ts'
import { toTasks } from '#business/route/toTasks.ts'
import { Chevron } from '#common/ui/Chevron.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { Spinner } from '#common/ui/Spinner.tsx'
import { useNotifier } from '#platform'
import styles from './EnergyPanel.module.css'
import { tryExchange } from './exchange/tryExchange.ts'

export type EnergyRates = Answer<EnergyExchangeRate[]>

interface Props {
  rates: EnergyRates
  /**
   * Passed on as a ref, not as an element, since it holds null until the balance has mounted.
   */
  energyBalance: RefObject<HTMLElement | null>
}

/** The stall: what energy costs, and where there is some for nothing. */
export function EnergyPanel({ rates, energyBalance }: Props) {
  return (
    <section className={styles.panel}>
      <header
        className={styles.head}
        style={{ backgroundImage: `url(${pictureUrl('shop_energy_panel_bg_top')})` }}
      >
        <button type="button" className={styles.toTasks} onClick={() => toTasks('shop')}>
          做任务领能量
          <Chevron />
        </button>
        <h1>澄悦能量补给</h1>
      </header>
      <Goods rates={rates} onTap={(rate) => void tryExchange(rate, energyBalance)} />
    </section>
  )
}

function Goods({ rates, onTap }: { rates: EnergyRates; onTap: (rate: EnergyExchangeRate) => void }) {
  const { data, isLoading } = useNotifier(rates)
  // Rates that are there win over isLoading, so no spinner takes their place. An empty list counts
  // as none and gets the holder below.
  if (data?.length) {
    return (
      <div className={styles.goods}>
        {data.map((rate) => (
          <EnergyItem key={rate.id} rate={rate} onTap={() => onTap(rate)} />
        ))}
      </div>
    )
  }
  return (
    <div className={styles.holder}>
      {isLoading ? <Spinner /> : <AnswerFailure answer={rates} retry={rates.load} />}
    </div>
  )
}

/**
 * A rate of 66 energy for 6 coins reads +66, with a 6 next to the coin.
 */
function EnergyItem({ rate, onTap }: { rate: EnergyExchangeRate; onTap: () => void }) {
  return (
    <button type="button" className={styles.item} onClick={onTap}>
      <ImageExt url={rate.icon} radius={14} loadingDefaultSize={60} className={styles.picture} />
      <b className={styles.gain}>+{rate.toAmount}</b>
      <span className={styles.price}>
        <Picture name="task_card_coin_reward" width={21} alt="澄悦币" />
        {rate.fromAmount}
      </span>
    </button>
  )
}

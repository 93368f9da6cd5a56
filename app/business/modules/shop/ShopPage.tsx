/*
 * Opens the shop and puts its parts together: the balances in the header and the energy stall
 * below. `open` reports the visit, has the user model load what it lacks, starts loading the rates
 * and creates the ref that ties the two halves: Balances attaches it to the energy pill, and
 * EnergyPanel hands it to the exchange.
 */
import { createRef, type Ref, type RefObject } from 'react'
import { PropStoreApi } from '#business/api/shop/PropStoreApi.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { BalancePill } from '#business/ui/BalancePill.tsx'
import { BackButton } from '#common/ui/page/BackButton.tsx'
import { type OpenPage, serviceLocator, useNotifier, useProvided, useStatusBarStyle } from '#platform'
import { EnergyPanel, type EnergyRates } from './EnergyPanel.tsx'
import styles from './ShopPage.module.css'
import { shopReport } from './shopReport.ts'

/**
 * `from` tells who opens it: 1 coins and 2 energy of the mine page, 3 home, 6 too few coins to unlock something,
 * 8 tasks, 9 an energy vote, 10 a game, 11 the lottery; 0 unless told.
 */
export const open: OpenPage = ({ from }, life) => {
  shopReport.showPage(sourceOf(from))
  // Taken off the model and called bare, so it must work without its `this`.
  const { loadMissing } = serviceLocator.get(UserModel)
  loadMissing()
  life.onUncover(loadMissing)
  const rates = new Answer(PropStoreApi.getEnergyList)
  // Not awaited: the page appears at once, and the stall follows the answer by itself.
  void rates.load()
  return <ShopPage rates={rates} energyBalance={createRef()} />
}

/** A link brings a text. */
function sourceOf(from: unknown): number {
  // '8' becomes 8; 'abc' gives NaN and '1.5' is no integer, so both end as 0.
  const source = Number(from ?? 0)
  return Number.isInteger(source) ? source : 0
}

interface Props {
  rates: EnergyRates
  /** Where exchanged energy flies to. */
  energyBalance: RefObject<HTMLElement | null>
}

/** Trades coins for energy. */
export function ShopPage({ rates, energyBalance }: Props) {
  useStatusBarStyle('light')
  return (
    <div className={styles.page}>
      <Waves />
      <header className={styles.bar}>
        <BackButton colour="white" />
        <Balances energyRef={energyBalance} />
      </header>
      <div className={styles.body}>
        <EnergyPanel rates={rates} energyBalance={energyBalance} />
      </div>
    </div>
  )
}

/**
 * Listens to the model here and not in ShopPage, so a changed balance redraws the pills without
 * the stall.
 */
function Balances({ energyRef }: { energyRef: Ref<HTMLElement> }) {
  const user = useNotifier(useProvided(UserModel))
  return (
    <div className={styles.balances}>
      <BalancePill kind="energy" balance={user.balanceText('energy')} isSmall ref={energyRef} />
      <BalancePill kind="coin" balance={user.balanceText('coin')} isSmall />
    </div>
  )
}

/** The harbour under the shop. */
function Waves() {
  // Each path spans the 390 units of the view and is filled down to its bottom, so the layers
  // overlap and the white grows denser below.
  return (
    <svg className={styles.waves} viewBox="0 0 390 190" preserveAspectRatio="none" aria-hidden="true">
      <path d="M0 40q49-26 98 0t98 0t98 0t98 0V190H0z" fill="#fff" opacity=".06" />
      <path d="M-30 84q52-28 105 0t105 0t105 0t105 0V190H0z" fill="#fff" opacity=".07" />
      <path d="M0 132q39-22 78 0t78 0t78 0t78 0t78 0V190H0z" fill="#fff" opacity=".08" />
    </svg>
  )
}

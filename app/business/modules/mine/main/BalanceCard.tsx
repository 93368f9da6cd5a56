/*
 * Shows the two balances of the user model as buttons, and follows the model while the page is
 * open. A tap is reported first and then opens the shop.
 */
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_me_page } from '#business/report/mine/lumaroo_me_page.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier, useProvided } from '#platform'
import styles from './BalanceCard.module.css'

/** Energy and coins; both lead to the shop. */
export function BalanceCard() {
  const user = useProvided(UserModel)
  const energy = useNotifier(user, (user) => user.balanceText('energy'))
  const coin = useNotifier(user, (user) => user.balanceText('coin'))
  return (
    <section className={styles.card}>
      <Balance icon="mine_energy_ic" label="澄悦能量" value={energy} onTap={() => openShop(6, 2)} />
      <Balance icon="mine_coin_ic" label="澄悦币" value={coin} onTap={() => openShop(7, 1)} />
    </section>
  )
}

/**
 * The two numbers belong to different receivers and can't be swapped: `action` goes into the
 * report, `from` to the shop page. Energy passes 6 and 2, coins 7 and 1.
 */
function openShop(action: number, from: number): void {
  lumaroo_me_page.reportAll(action)
  RouteToPage.toPage('/shop_page/main', { params: { from } })
}

/**
 * Label and value lie in one button, so its accessible name holds both, as in "澄悦币 12", by which
 * the tests find it.
 */
function Balance(props: { icon: string; label: string; value: string; onTap: () => void }) {
  return (
    <button type="button" onClick={props.onTap}>
      <Picture name={props.icon} width={36} />
      <span>
        {props.label}
        <b>{props.value}</b>
      </span>
    </button>
  )
}

/*
 * Lets the fan turn energy into points for one star. `open` checks the star, starts loading the
 * offers and the user data, and builds the page around them. The page listens to both: the offers
 * become buttons, the balance becomes the line at the bottom. Fixed offers and typed amounts go
 * through `exchangeEnergy`, the whole balance through `exchangeAllEnergy`; neither is awaited, and
 * what is left shows once the user model changes. Reports are sent for the tap and do not tell
 * whether a payment went through.
 */
import { StarRankApi } from '#business/api/star_rank/StarRankApi.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import type { ExchangeRules } from '#business/bean/star_rank/ExchangeRules.ts'
import { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { StarRankDialogReporter } from '#business/report/star_rank/StarRankDialogReporter.ts'
import { StarRankVotePageReporter } from '#business/report/star_rank/StarRankVotePageReporter.ts'
import { ZestyPowerBar } from '#business/ui/ZestyPowerBar.tsx'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { PageTitleWithAction } from '#common/ui/page/PageTitle.tsx'
import { Message } from '#common/ui/text/Message.tsx'
import { type OpenPage, serviceLocator, useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { energyToScore } from './energyPrices.ts'
import { exchangeAllEnergy, exchangeEnergy } from './exchangeEnergy.tsx'
import { Offer } from './Offer.tsx'
import { StarRankEnergyVoteDialog } from './StarRankEnergyVoteDialog.tsx'
import styles from './StarRankEnergyVotePage.module.css'
import { StarRankVoteRuleDialog } from './StarRankVoteRuleDialog.ts'

/** `data` is the star. */
export const open: OpenPage = ({ data: star }, life) => {
  // Stops before anything is loaded or reported, since everything below needs the star's name and
  // id.
  if (!(star instanceof StarRankInfo)) throw new TypeError('no star to vote for')
  const rules = life.own(new Answer(StarRankApi.starRankExchangeRules))
  void rules.load()
  // The balance comes from the shared user model and not from `rules`, so it loads on its own and
  // may arrive before or after the offers.
  serviceLocator.get(UserModel).loadMissing()
  StarRankVotePageReporter.reportEx(1, { star_name: star.name })
  const toShop = () => RouteToPage.toPage('/shop_page/main', { params: { from: 9 } })
  const balance = (
    <div className={styles.balance}>
      <ZestyPowerBar onTap={toShop} />
    </div>
  )
  return (
    <PageTitleWithAction title="积分打榜" action={balance}>
      <StarRankEnergyVotePage star={star} rules={rules} />
    </PageTitleWithAction>
  )
}

interface Props {
  star: StarRankInfo
  rules: Answer<ExchangeRules>
}

/** Energy becomes points: by offers, by an amount of the fan's own, or all there is. */
function StarRankEnergyVotePage({ star, rules }: Props) {
  const { data, hasFailed, isLoading } = useNotifier(rules)
  // Null means not known yet, which is not the same as 0. The selector narrows what the page takes
  // from the user model to this one value.
  const balance = useNotifier(useProvided(UserModel), (user) => user.balance('energy'))
  // Stands below the hooks, because React needs them called in the same order on every render. It
  // also covers a retry, during which the whole page gives way to the loading sign.
  if (isLoading) return <LoadingWidget />

  // The star's name goes into every report made through this; `values` add to it or override it.
  const report = (action: number, values = {}) =>
    StarRankVotePageReporter.reportEx(action, { star_name: star.name, ...values })
  const buy = (energy: number, points: number) => {
    void exchangeEnergy(star, energy, points)
    report(2, { energy: String(energy) })
  }
  const buyOwn = () => {
    // The callback runs once the dialog has accepted an amount, so from 1 to 99,999 points.
    // Opening the dialog and typing a number is agreement enough, hence no further question.
    StarRankEnergyVoteDialog.show(star.name, (energy, points) => {
      void exchangeEnergy(star, energy, points, { asksFirst: false })
      StarRankDialogReporter.reportEx(2, { pop_type: 3, score: 6, star_name: star.name })
    })
    // Sent when the dialog opens, whether or not an amount follows; the report inside the callback
    // tells of the amount given. `score` is 6 for an amount of the fan's own and 7 for the whole
    // balance.
    report(2, { score: 6 })
  }
  const buyAll = () => {
    void exchangeAllEnergy(star)
    // An unknown balance is reported as "0", but the exchange is tried all the same and not
    // refused here.
    report(2, { energy: String(balance ?? 0), score: 7 })
  }
  const showRules = () => {
    StarRankVoteRuleDialog.show()
    StarRankVotePageReporter.reportEx(4)
  }
  // Offers are keyed by their points, so two with the same points would clash. A failed load puts
  // a retry button after the own amount, which can be used without any offers. At the bottom an
  // unknown balance is a dash in both places, while a balance of 0 is shown as a number.
  return (
    <div className={styles.page}>
      <Picture name="starrank_score_bg" width={180} height={160} className={styles.picture} />
      <div className={styles.card}>
        <UserAvatar url={star.avatar} size={90} className={styles.star} />
        <h2 className={styles.prompt}>
          <span>
            请选择为<em>{star.name}</em>打榜的积分
          </span>
          <button type="button" className={styles.rules} aria-label="规则" onClick={showRules}>
            <Picture name="starrank_score_exchange_rule" width={18} />
          </button>
        </h2>
        <div className={styles.offers}>
          {data?.list?.map(({ desc, points, energyNum }) => (
            <Offer
              key={points}
              desc={desc}
              points={points ?? 0}
              energy={energyNum ?? 0}
              onTap={() => buy(energyNum ?? 0, points ?? 0)}
            />
          ))}
          <button type="button" className={styles.own} onClick={buyOwn}>
            自定义
          </button>
          {hasFailed && (
            <button type="button" className={styles.retry} onClick={rules.load}>
              <Message text={K.server_error_tip} />
            </button>
          )}
        </div>
        <button type="button" className={styles.all} onClick={buyAll}>
          <span className={styles.body}>一键换全部</span>
          <Picture name="starrank_score_exchange_icon" width={62} className={styles.icon} />
          <span className={styles.tip}>
            <Picture name="mine_energy_ic" width={26} />
          </span>
        </button>
        <p className={styles.rest}>
          当前剩余<b>{balance ?? '–'}</b>澄悦能量，可换
          <b>{balance === null ? '–' : energyToScore(balance)}</b>积分
        </p>
      </div>
    </div>
  )
}

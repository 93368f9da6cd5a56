/*
 * Lets a person choose how many units of a rate to buy and closes with that number. An
 * ExchangeModel made for the dialog holds the count; Count changes it, Gain shows what it would
 * bring, and confirm checks it when the button is pressed. The balance comes from the shared
 * UserModel and is followed while the dialog is open. The exchange itself isn't done here: whoever
 * called show gets the count through the handle.
 */
import type { EnergyExchangeRate } from '#business/bean/shop/EnergyExchangeRate.ts'
import { canPay } from '#business/model/canPay.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_energy_num } from '#business/report/shop/lumaroo_energy_num.ts'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { DialogContainerWithClose } from '#common/ui/dialog/card/DialogContainerWithClose.tsx'
import { blurred } from '#common/ui/dialog/grounds.ts'
import { TextField } from '#common/ui/field/TextField.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { StrokeAndGradientText } from '#common/ui/text/StrokeAndGradientText.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { closeKeyboard, type EntryHandle, rootNavigator, useNotifier, useProvided } from '#platform'
import { shopReport } from '../shopReport.ts'
import styles from './ExchangeDialog.module.css'
import { ExchangeModel } from './ExchangeModel.ts'
import { priceOf } from './priceOf.ts'

/** Asks how many units of a rate the fan wants; its result is a count that the fan can pay. */
export class ExchangeDialog {
  static show(rate: EnergyExchangeRate): EntryHandle<number> {
    lumaroo_energy_num.reportAll(1, 0, rate.id)
    // A tap beside the card doesn't close it, so a typed count isn't lost by accident.
    return rootNavigator.dialog<number>(
      (life, dialog) => {
        // Made anew for each dialog and bound to its life, so no count carries over to the next
        // one.
        const model = life.own(new ExchangeModel())
        return (
          <DialogContainerWithClose
            dialog={dialog}
            onCloseDialog={() => lumaroo_energy_num.reportAll(2, 0, rate.id)}
          >
            <Panel rate={rate} model={model} onExchange={() => void confirm(rate, model, dialog)} />
          </DialogContainerWithClose>
        )
      },
      { ...blurred, barrierDismissible: false },
    )
  }
}

/**
 * Takes `wanted` out once, at the press: the number that is checked is the number handed back,
 * even if the field changes while canPay is pending.
 */
async function confirm(
  rate: EnergyExchangeRate,
  { wanted }: ExchangeModel,
  dialog: EntryHandle,
): Promise<void> {
  // An emptied field ends here too, and the dialog stays open for another number.
  if (wanted <= 0) {
    KToast.show('请输入有效值', { inverseColor: true })
    return
  }
  const hasEnough = await canPay('coin', priceOf(rate, wanted))
  // Null is neither yes nor no: the dialog stays as it is, with no toast and no report.
  if (hasEnough === null) return
  if (!hasEnough) {
    KToast.show('澄悦币不足', { inverseColor: true })
    shopReport.onRate(3, rate.id)
  } else {
    // Closing with a value gives the caller its result; the other ways through confirm leave the
    // dialog open.
    dialog.close(wanted)
  }
  // Reached whether or not the coins suffice, but not after an invalid count or a null answer.
  lumaroo_energy_num.reportAll(3, 0, rate.id)
}

interface Props {
  rate: EnergyExchangeRate
  model: ExchangeModel
  onExchange: () => void
}

function Panel({ rate, model, onExchange }: Props) {
  // Shown with at least one decimal: 70 reads 70.0 and 66.5 stays 66.5, while an unknown balance
  // is a dash.
  const balance = useNotifier(useProvided(UserModel), (user) => user.balance('coin'))
  return (
    // A tap on a button leaves the keyboard and the field as they are.
    // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps the focus
    <div
      className={styles.card}
      onMouseDown={(event) => event.target instanceof HTMLInputElement || event.preventDefault()}
    >
      <div className={styles.amounts}>
        <Amount
          picture="mine_coin_ic"
          amount={rate.fromAmount}
          gradient="linear-gradient(#b06bf5, #7a35d8)"
        />
        <Picture name="shop_exchange_dialog_arrow" width={32} />
        <Amount
          picture="mine_energy_ic"
          amount={rate.toAmount}
          gradient="linear-gradient(#ffab3d, #e0661a)"
        />
      </div>
      <p className={styles.balance}>
        当前剩余 <b>{Number.isInteger(balance) ? balance?.toFixed(1) : (balance ?? '–')}个</b> 澄悦币
      </p>
      <hr className={styles.line} />
      <div className={styles.row}>
        兑换数量：
        <Count rate={rate} model={model} />
      </div>
      <div className={styles.row}>
        将获得：
        <Gain rate={rate} model={model} />
      </div>
      <MainButton onClick={onExchange}>立即兑换</MainButton>
    </div>
  )
}

function Amount({ picture, amount, gradient }: { picture: string; amount: number | null; gradient: string }) {
  return (
    <div className={styles.amount}>
      <Picture name={picture} width={64} />
      <StrokeAndGradientText text={`x${amount}`} gradient={gradient} strokeWidth={4} style={amountStyle} />
    </div>
  )
}

const amountStyle = {
  color: '#fff',
  fontFamily: 'YuanTi, "Yuanti SC", var(--font)',
  fontSize: 18,
  fontWeight: 800,
}

/**
 * The count may be null while the field is empty, which shows as an empty text and not as 0. The
 * model's methods are handed over bare, so they must work without their `this`.
 */
function Count({ rate, model }: { rate: EnergyExchangeRate; model: ExchangeModel }) {
  const count = useNotifier(model, (now) => now.count)
  // Wraps a move of the model into a click handler that also reports it; plus and minus send the
  // same report.
  const step = (move: () => void) => () => {
    move()
    lumaroo_energy_num.reportAll(4, 0, rate.id)
  }
  return (
    <span className={styles.count}>
      <button type="button" aria-label="减少" onClick={step(model.subtract)}>
        −
      </button>
      <TextField
        aria-label="兑换数量"
        className={styles.field}
        inputMode="numeric"
        enterKeyHint="done"
        allows={/\d/}
        value={count?.toString() ?? ''}
        onChange={model.type}
        onSubmit={closeKeyboard}
        onBlur={model.leave}
        onClick={() => lumaroo_energy_num.reportAll(5, 0, rate.id)}
      />
      <button type="button" aria-label="增加" onClick={step(model.add)}>
        +
      </button>
    </span>
  )
}

/**
 * Rounds to two decimals to hide floating-point remains: 0.1 × 3 is 0.30000000000000004 but reads
 * 0.3. With an empty count the gain is 0.
 */
function Gain({ rate, model }: { rate: EnergyExchangeRate; model: ExchangeModel }) {
  const count = useNotifier(model, (now) => now.count)
  return (
    <span>
      <b className={styles.gain}>{Math.round((rate.toAmount ?? 0) * (count ?? 0) * 100) / 100}</b>澄悦能量
    </span>
  )
}

/*
 * Asks for a gift code, redeems it and shows what it brought. The keyboard's done key and the
 * button lead to one wrapped function, which checks the text, calls redeem and, on success, closes
 * the input dialog and passes the gift to showGift. A refused code leaves the dialog open for
 * another try. The caller's list is refreshed through `reload`, at a moment that depends on the
 * outcome.
 */
import { WelfareRequest } from '#business/api/welfare/WelfareRequest.ts'
import type { WelfareExchangeBean } from '#business/bean/welfare/WelfareExchangeBean.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_me_welfare } from '#business/report/mine/lumaroo_me_welfare.ts'
import { lumaroo_me_welfare_popup } from '#business/report/welfare/lumaroo_me_welfare_popup.ts'
import { failureText } from '#common/http/tellFailure.ts'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { TextField } from '#common/ui/field/TextField.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type EntryHandle, serviceLocator } from '#platform'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { LotteryExchangeEnergyDialog } from '../../lottery/dialogs/LotteryExchangeEnergyDialog.tsx'
import { ExchangeWelfareDialog } from '../../welfare/dialogs/ExchangeWelfareDialog.ts'
import { WelfareExchangeSucceedDialog } from '../../welfare/dialogs/WelfareExchangeSucceedDialog.tsx'
import codeField from '../codeField.module.css'
import styles from './exchangeGiftCode.module.css'

const energyWelfare = 1
/**
 * Serves twice in redeem: as a key to the refusal's text and as a sign to reload the list.
 */
const taken = 2004
const refusals: Record<number, string> = { 100001: '无效兑换码', [taken]: '已经兑换' }

/** Takes the code of an event's gift. `reload` runs once the fan has seen a new thing of theirs. */
export function exchangeGiftCode(reload: () => void): void {
  // Lives outside the dialog's content, so both ways of submitting read the latest text. It is
  // stored trimmed: blanks alone count as empty.
  let code = ''
  const exchange = AsyncLimitCall.wrap2(async (dialog: EntryHandle) => {
    lumaroo_me_welfare_popup.reportAll(2)
    if (code === '') return KToast.show('礼品兑换码不能为空')
    const gift = await redeem(code, reload)
    if (gift === null) return
    // Closed first, so that the gift's own dialog doesn't open on top of the input.
    dialog.close(false)
    showGift(gift, reload)
  }, undefined)

  lumaroo_me_welfare.reportAll(5)
  ExchangeWelfareDialog.showExchangeDialog({
    content: (dialog) => (
      <div className={styles.content}>
        <h2>输入活动礼品兑换码</h2>
        <TextField
          className={`${codeField.field} ${styles.code}`}
          aria-label="兑换码"
          placeholder="请输入兑换码"
          enterKeyHint="done"
          onChange={(text) => {
            code = text.trim()
          }}
          onSubmit={() => void exchange(dialog)}
        />
      </div>
    ),
    button: (dialog) => (
      <MainButton colour="energy" width="100%" onClick={() => void exchange(dialog)}>
        立即领取
      </MainButton>
    ),
  })
}

/** Tells the fan how it went; null when there is no gift. */
async function redeem(typed: string, reload: () => void): Promise<Partial<WelfareExchangeBean> | null> {
  const request = WelfareRequest.exchangeByCode(typed)
  const result = await new LoadingWidget({ after: 300 }).during(request)
  // Also after a failure: the answer to this try or an earlier one may have been lost, and its gift not be seen yet.
  if (!result.isLoginClosed) serviceLocator.get(UserModel).tryRefreshMyBalance()
  if (result.code === 0) {
    KToast.show('兑换成功')
    // Success without data gives an empty object, because null would mean failure and leave the
    // input open. showGift then finds no welfare and just reloads.
    return result.data ?? {}
  }
  // The code was used before, so the list may not show its gift yet.
  if (result.code === taken) reload()
  const reason = failureText(result, refusals)
  // Without a reason there is no toast, yet the try still counts as failed.
  if (reason !== null) KToast.show(`兑换失败:${reason}`)
  return null
}

function showGift(
  { welfare = null, cdk = null, qq = null }: Partial<WelfareExchangeBean>,
  reload: () => void,
) {
  if (welfare === null) return reload()
  const { name, cover } = welfare
  // An energy gift is shown as an amount, without cover or cdk; a missing tagNum counts as 0.
  if (welfare.type === energyWelfare) {
    LotteryExchangeEnergyDialog.show(welfare.tagNum ?? 0, { id: welfare.id, name })
    return
  }
  const dialog = WelfareExchangeSucceedDialog.show({ id: welfare.id, name, cover, cdk, qq }, { source: 3 })
  // Waits for the dialog to close, so the list changes after the gift has been seen.
  void dialog.closed.then(reload)
}

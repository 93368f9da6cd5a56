/*
 * Plays the address page against a sandbox server, from a goods page through the order to the
 * address and back. The tests cover refused, lost and repeated saves, a change of account, the
 * question on leaving, and a first address filled in row by row. Server faults are set just before
 * the step they should hit, and requests are read back to see what was really sent. The last test
 * feeds the field checks directly.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { rootNavigator } from '#platform'
import { isOn } from '#sandbox/isOn.ts'
import { openFileIndex } from '#sandbox/openFileIndex.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { GoodsAddressItemCheck } from './GoodsAddressItemCheck.ts'

const edit = '/api/v2/u/mall/address/edit'
const toast = vi.spyOn(KToast, 'show')
const button = (name: string) => page.getByRole('button', { name, exact: true })
const commit = button('提交订单')
const question = page.getByText('是否保存本次编辑结果?')
const name = page.getByLabelText('收货人姓名')
const phone = page.getByLabelText('手机号码')
const known = page.getByRole('button', { name: /晚风路/ })
const street = page.getByLabelText('详细地址')
/**
 * Waits for the last toast and not for any toast, so a message left from an earlier step does not
 * pass.
 */
const said = (text: string) => vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith(text))
const actions = () => reported('lumaroo_product_address').map(({ action }) => action)
const isOnOrder = () => isOn('/goods_page/order')

beforeAll(openFileIndex)
// Server state, recorded traffic and toast calls outlive a test, so each one starts by clearing
// them.
beforeEach(async () => {
  await world.reset({ all: true })
  host.traffic.length = 0
  toast.mockClear()
})

/**
 * Goes the whole way by taps, so that the order page is opened and loaded as it is for a fan.
 */
async function openOrder(): Promise<void> {
  await openPage('/goods_page/detail', { id: 4 })
  await button('买TA').click()
  await button('马克杯').click()
  await button('立即购买').click()
  await expect.element(commit).toBeVisible()
}

test('an address that the server refuses changes nothing about the order', async () => {
  await openOrder()
  await known.click()
  await world.fault(edit, { code: 100001, msg: '' })
  await street.fill('灯塔路 7 号')
  await button('保存').click()
  await said('地址保存失败，请重试')

  // Several open pages have a back arrow; the last one belongs to the address page on top.
  await button('返回').last().click()
  await expect.element(question).toBeVisible()
  // Going back from the question counts as not saving: it closes the dialog, and the address page
  // closes after it.
  rootNavigator.back()
  await isOnOrder()
  await expect.element(page.getByText('浙江省杭州市西湖区 晚风路 12 号 3 幢 502 室')).toBeVisible()
  expect(actions()).toEqual([1, 2, 7, 5])
})

test('after a lost answer the order shows the address that the server holds', async () => {
  await openOrder()
  await known.click()
  await street.fill('灯塔路 7 号')
  // The page sees a 502, while the request below brings the same edit to the server. Together they
  // stand for a save that worked but whose answer was lost.
  await world.fault(edit, { status: 502 })
  await button('保存').click()
  await said('地址保存失败，请重试')
  // The body is taken from the page's own failed request, so the server gets exactly what the fan
  // typed.
  const [{ body }] = await world.requests(edit)
  await world.clearFaults()
  await fetch(`${world.address}${edit}?id=1`, {
    method: 'POST',
    headers: { authorization: LoginHelper.token ?? '' },
    body: new URLSearchParams(body),
  })

  rootNavigator.back()
  await expect.element(question).toBeVisible()
  rootNavigator.back()
  await expect.element(page.getByText('浙江省杭州市西湖区 灯塔路 7 号')).toBeVisible()
})

test('an order keeps an address that the server does not name, as it names the default one alone', async () => {
  await openOrder()
  await known.click()
  await street.fill('灯塔路 7 号')
  await page.getByRole('switch', { name: '设置为默认地址' }).click()
  // This confirmation names no address at all, so the address seen afterwards can come only from
  // the order itself.
  await world.fault('/api/v2/u/mall/cart/confirmation', {
    data: { express_fee: 8, total_fee: 57, cart_sku: [] },
  })
  await button('保存').click()
  await said('地址保存成功')
  await isOnOrder()
  // The new total of 57 shows that the confirmation has arrived; checking the address earlier
  // would prove nothing. `first` is needed because the sum stands both in the list and at the
  // foot.
  await expect.element(page.getByText('¥ 57.00').first()).toBeVisible()
  await expect.element(page.getByText('浙江省杭州市西湖区 灯塔路 7 号')).toBeVisible()
  await commit.click()
  await said('支付成功')
})

test('an address that another account saves is new to it, and its order goes there', async () => {
  await openOrder()
  await known.click()
  await street.fill('灯塔路 7 号')
  // The login outlasts the test, so the usual account is put back even if an expectation fails.
  onTestFinished(() => logIn())
  // In place of the dialog, this logs in at once as another fan and reports success through
  // `onClose`.
  vi.spyOn(LoginHelper, 'openLoginDialog').mockImplementationOnce(async ({ onClose }) => {
    vi.spyOn(host, 'ask').mockResolvedValueOnce('second-fan')
    await logIn()
    onClose(true)
  })
  // Just the first save meets the expired login; the second reaches the server under the new
  // account.
  await world.fault(edit, { status: 401, body: '{"code":100402}', times: 1 })
  await button('保存').click()
  await vi.waitFor(() => expect(LoginHelper.openLoginDialog).toHaveBeenCalledOnce())
  await button('保存').click()
  await said('地址保存成功')
  expect(toast).not.toHaveBeenCalledWith('地址保存失败，请重试')
  await isOnOrder()
  await expect.element(page.getByText('浙江省杭州市西湖区 灯塔路 7 号')).toBeVisible()
  // The first save names address 1 of the old account. The second sends 0, as the new account has
  // no such address to edit.
  expect((await world.fields(edit)).map(({ id }) => id)).toEqual(['1', '0'])
})

test('back asks only about a change, be it the arrow or the phone’s own key', async () => {
  await openOrder()
  await known.click()
  // The name is changed and then restored, so nothing differs in the end and going back asks
  // nothing.
  await name.fill('林小')
  await name.fill('林小满')
  rootNavigator.back()
  await isOnOrder()

  await known.click()
  await phone.fill('13912345678')
  rootNavigator.back()
  await expect.element(question).toBeVisible()
  // The page has a save button too; the last one is that of the dialog.
  await button('保存').last().click()
  await said('地址保存成功')
  await expect.element(page.getByText('13912345678')).toBeVisible()
  expect(await world.requests(edit)).toHaveLength(1)
})

test('a first address is checked line by line, and the order goes there', async () => {
  // Only the first confirmation lacks an address, which makes the order start with none to send
  // to.
  await world.fault('/api/v2/u/mall/cart/confirmation', {
    data: { express_fee: 12, total_fee: 61, cart_sku: [] },
    times: 1,
  })
  await openOrder()
  await expect.element(commit).toBeDisabled()
  await button('去添加收货地址').click()
  const save = button('保存')
  await save.click()
  await said(expect.stringContaining('收货人姓名长度') as never)
  // The field drops the space and the dot, leaving 小满. At two signs it is just long enough, so the
  // next complaint is about the phone.
  await name.fill('小 满·')
  await save.click()
  await said('请输入11位手机号码')
  // The spaces are dropped as well, which leaves the 11 digits 13912345678.
  await phone.fill('139 1234 5678 9')
  await save.click()
  await said('请选择完整的行政区划信息')

  await button('所在地区').click()
  await userEvent.selectOptions(page.getByLabelText('省'), '广东省')
  await userEvent.selectOptions(page.getByLabelText('市'), '东莞市')
  // This city has no districts, so the picker repeats the city's name there, while the order's
  // text names it once.
  await expect.element(page.getByLabelText('区')).toHaveDisplayValue('东莞市')
  await button('确定').click()
  await expect.element(page.getByText('广东省东莞市')).toBeVisible()

  // Four signs, one short of the least that an address may have.
  await street.fill('海边路1')
  await save.click()
  await said(expect.stringContaining('详细地址长度') as never)
  await street.fill('海边路 1 号')
  // Two quick taps must still send one request, which `more` being empty confirms further down.
  await userEvent.dblClick(save)
  await said('地址保存成功')
  await isOnOrder()
  await expect.element(page.getByText('广东省东莞市 海边路 1 号')).toBeVisible()

  const [request, ...more] = await world.requests(edit)
  expect(more).toEqual([])
  expect(Object.fromEntries(new URLSearchParams(request.body))).toMatchObject({
    name: '小满',
    mobile: '13912345678',
    code: '441900',
  })
  await commit.click()
  await said('支付成功')
  const [order] = await world.requests('/api/v2/u/mall/cart/order')
  // The order must carry the id of the address just saved.
  expect(new URLSearchParams(order.body).get('address_id')).toBe('2')
})

// Each row gives a check, then texts it must refuse and texts it must take. Lengths sit on the
// limits: names of 1 and 18 signs fail while 2 and 17 pass, and addresses of 4 and 101 fail while
// 5 and 100 pass. 𠮷 lies outside the range of characters that the pattern lists.
test.for([
  ['isValidName', ['满', '满'.repeat(18), 'Li Na', '玛丽·安', '𠮷野'], ['小满', '满'.repeat(17), 'LiNa7']],
  [
    'isValidAddress',
    ['1号2室', '     ', '海边路 1-2 号', '路'.repeat(101)],
    ['海边路1号', '海边 1 号', '路'.repeat(100)],
  ],
  ['isValidPhone', ['11912345678', '1391234567', '+8613912345678', ''], ['13912345678', '12912345678']],
] as const)('%s', ([check, wrong, right]) => {
  // Comparing filtered lists makes a failure show which samples were misjudged.
  expect(wrong.filter(GoodsAddressItemCheck[check])).toEqual([])
  expect(right.filter(GoodsAddressItemCheck[check])).toEqual(right)
})

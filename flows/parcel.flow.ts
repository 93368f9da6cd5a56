import { expect } from 'vitest'
import { flow } from './app.ts'

flow(
  'a parcel is ordered and paid once, though the phone ends the app before and after the payment',
  async ({ app }) => {
    const { page, server } = app
    const choose = async () => {
      await app.tap('把灯塔带回家')
      await app.tap('买TA')
      await app.tap('暖光款')
      await app.tap('增加')
      await app.tap('立即购买')
    }
    await app.enterAsked('换一个账号')
    await choose()

    await app.tap('去添加收货地址')
    await page.getByLabel('收货人姓名').fill('林晚')
    await page.getByLabel('手机号码').fill('13800000000')
    await page.getByLabel('详细地址').fill('灯塔路 7 号')
    await app.tap('所在地区')
    await app.tap(page.getByLabel('省').locator('+ div').getByText('上海市'))
    await page.getByRole('option', { name: '黄浦区', selected: true }).waitFor({ state: 'attached' })
    await app.tap('确定')
    await app.network('none')
    await app.tap('保存')
    await app.text(/地址保存失败/).waitFor()
    await app.network('wifi')
    await app.tap('保存')
    await app.button(/黄浦区 灯塔路 7 号/).waitFor()

    await app.tap('提交订单')
    await app.answer('微信支付', '取消')
    await app.text(/支付失败/).waitFor()
    await app.start({ asks: true })
    await choose()
    await app.tap('提交订单')
    await page.getByRole('dialog', { name: '微信支付' }).waitFor()
    const { prepayId } = (await app.calls('com.vendra.login/method', 'pay')).at(-1)!.args as {
      prepayId: string
    }
    const body = new URLSearchParams({ prepay_id: prepayId })
    await fetch(`${server.address}/wechat/payments`, { method: 'POST', body })
    await app.start({ asks: true })
    await choose()
    await app.tap('提交订单')
    await app.text(/支付成功/).waitFor()

    await app.tap('返回')
    await app.tap('我的')
    await app.tap('我的订单')
    const paid = page.getByRole('article').filter({ hasText: '已支付' })
    await app.tap(paid.getByRole('button', { name: /^订单/ }))
    await app.text('待发货').waitFor()

    expect(await server.requests('/api/v2/u/mall/cart/order')).toHaveLength(1)
    await app.text(new RegExp(`^订单编号:\\s*${prepayId.slice(2)}`)).waitFor()
    expect(await server.requests('/api/v2/u/mall/address/edit')).toHaveLength(1)
  },
)

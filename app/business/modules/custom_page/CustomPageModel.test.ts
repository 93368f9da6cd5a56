import { expect, test } from 'vitest'
import { CustomPageRequest } from '#business/api/custom_page/CustomPageRequest.ts'
import { CustomPageBean } from '#business/bean/custom_page/CustomPageBean.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { CustomPageModel } from './CustomPageModel.ts'

type Answer = HttpResult<CustomPageBean>

/** A server that answers when the test says so, in any order. */
class SlowRequest extends CustomPageRequest {
  readonly asked: { page: number; answer: (result: Answer) => void }[] = []

  override customPage({ pageId }: { pageId: number }) {
    return new Promise<Answer>((answer) => this.asked.push({ page: pageId, answer }))
  }
}

const banner = { id: 21, cover: 'https://example.com/21.webp', type: 'jumpmodule', link: '/call_show/main' }
const goods = (id: number, more: object = {}) => ({
  id,
  image: 'a.webp',
  name: `${id}`,
  price: 39.9,
  status: 1,
  ...more,
})
const full = (from: number) => [...Array(20).keys()].map((at) => goods(from + at))
const page = (products: object[], starBanner: object[] | null = [banner]) =>
  new HttpResult({ success: true, data: CustomPageBean.fromJson({ products, star_banner: starBanner }) })

function create() {
  const request = new SlowRequest()
  const model = new CustomPageModel({ request })
  /** Starts a step and answers what it asked for. */
  const load = async (step: 'refresh' | 'loadMore', answer: Answer) => {
    const over = model[step]()
    request.asked.at(-1)!.answer(answer)
    return over
  }
  return { request, model, load, ids: () => model.goods.map(({ id }) => id) }
}

test('a page that comes after a refresh is dropped, and asked for again', async () => {
  const { request, model, load, ids } = create()
  await load('refresh', page(full(1)))
  await load('loadMore', page(full(21)))
  const late = model.loadMore()
  const [{ answer }] = request.asked.slice(-1)
  await load('refresh', page(full(101)))
  answer(page(full(41)))
  expect(await late).toEqual({ success: true, hasMore: true })
  expect(ids()).toEqual(full(101).map(({ id }) => id))
  await load('loadMore', page([goods(121)]))
  expect(request.asked.map(({ page }) => page)).toEqual([1, 2, 3, 1, 2])
  expect(ids()).toHaveLength(21)
})

test('banners are those of the first page, and stay through the others', async () => {
  const { model, load } = create()
  await load(
    'refresh',
    page(full(1), [banner, { ...banner, link: '' }, { ...banner, id: 0 }, { ...banner, cover: null }]),
  )
  await load('loadMore', page([goods(21)], null))
  expect(model.banners?.map(({ id }) => id)).toEqual([21])
})

test('a refusal without a reason and a success without data change nothing', async () => {
  const { model, load, ids } = create()
  await load('refresh', page([goods(1)]))
  expect(await load('refresh', new HttpResult({ code: 5, errMsg: '' }))).toBe(false)
  expect(await load('refresh', new HttpResult({ success: true }))).toBe(false)
  expect([ids(), model.banners?.length]).toEqual([[1], 1])
})

test('goods that lack something are left out, and a page is as long as the server sent it', async () => {
  const { request, model, load, ids } = create()
  const odd = [{ id: 0 }, { image: '' }, { name: null }, { price: 0 }, { status: 3 }].map((more) =>
    goods(1, more),
  )
  await load('refresh', page([...odd, goods(2, { status: 2, price: 100 }), ...full(3).slice(0, 14)]))
  expect(model.goods[0]).toMatchObject({ id: 2, isSoldOut: true, price: '¥ 100.00' })
  expect(ids()).toHaveLength(15)
  expect(await load('loadMore', page(full(21).slice(0, 19)))).toEqual({ success: true, hasMore: false })
  expect(await model.loadMore()).toEqual({ success: true, hasMore: false })
  expect(request.asked).toHaveLength(2)
})

/*
 * Exchanges collected toys and gift codes for rewards, and lists what can be had and what a fan
 * already has. An exchange passes through all its checks, then takes the toys, raises the counts
 * and ends in grant, which adds the energy and, for things, makes a code to keep. Gift codes skip
 * the toys and the counts and go to grant directly. Stock is the catalog's count plus what was
 * taken since, so the offers themselves stay as they are.
 */
import { formOf, ok, pageOf, refuse } from '../answer.ts'
import { hasPast } from '../catalog/newcomer.ts'
import { dateTime, hoursAgo, now } from '../catalog/time.ts'
import { toys } from '../catalog/toys.ts'
import { giftCodes, pastWelfares, type WelfareOffer, welfares } from '../catalog/welfares.ts'
import type { Area, Fan } from '../World.ts'
import { toysOf } from './lottery.ts'

const customerServiceQQ = '2852100101'

/** Support cards, for the ranking. */
export const newCards = () => ({ count: 0 })
/**
 * Used with world.state and with fan.state: one map counts what everybody took of an offer, the
 * other what one fan took. The offer object is the key, so lookups need the catalog's own entry
 * and not a copy.
 */
const newTaken = () => new Map<WelfareOffer, number>()
const newOwned = (): { offer: WelfareOffer; cdk: string }[] => []
const newCodes = () => new Set<string>()

/** What accounts have from events that are over: more than one page of it. */
const firstOwned = pastWelfares.map((offer) => ({ offer, cdk: `GANGWAN-7F3K-${offer.id}` }))

const isOpen = ({ json, opensAt }: WelfareOffer) =>
  json.status === 1 && (opensAt === null || opensAt <= now())

function newCdk(): string {
  // Characters 4 to 22 of a UUID are four groups of four joined by hyphens, 19 characters in all.
  return crypto.randomUUID().toUpperCase().slice(4, 23)
}

/** A reward as the server's own tables have it. */
function rowJson({ id, energy, json, terms }: WelfareOffer, taken: number) {
  const createdAt = dateTime(hoursAgo(24 * 30))
  const row = { CreatedAt: createdAt, UpdatedAt: createdAt, DeletedAt: null }
  // Term ids are built from the offer's id: the third term of offer 7 gets 702, which stays unique
  // up to 100 terms. toys is read at toyId - 1, so toy ids must run from 1 without gaps, in the
  // order of that list.
  return {
    ID: id,
    ...row,
    ...json,
    do_num: taken,
    dstime: createdAt,
    detime: null,
    sstime: createdAt,
    setime: json.etime,
    tag_num: energy,
    sort: id,
    is_top: 0,
    stime: createdAt,
    welfare_terms: terms.map(({ toyId, num }, index) => ({
      ID: id * 100 + index,
      ...row,
      welfare_id: id,
      name: toys[toyId - 1].json.name,
      type: 'toy',
      t_id: toyId,
      t_num: num,
      status: 1,
    })),
  }
}

/** Rewards for collected toys and for gift codes. */
export const welfare: Area = (server, world) => {
  const takenOf = (offer: WelfareOffer) => offer.taken + (world.state(newTaken).get(offer) ?? 0)
  const ownedBy = (fan: Fan) => [...fan.state(newOwned), ...(hasPast(fan) ? firstOwned : [])]

  // d_ok is 1 for what is open now, 3 for status 3 and 2 for the rest, including an offer of
  // status 1 whose opening time is still ahead. ss_at is one day before the opening and is filled
  // for status 2 alone. cdk stays empty here, and have_list puts the real code over it.
  function itemJson(fan: Fan, offer: WelfareOffer) {
    const { id, json, opensAt, terms } = offer
    const toysOwned = toysOf(fan)
    return {
      id,
      ...json,
      cdk: '',
      do_num: takenOf(offer),
      user_do_num: fan.state(newTaken).get(offer) ?? 0,
      start_at: dateTime(hoursAgo(24 * 30)),
      d_ok: isOpen(offer) ? 1 : json.status === 3 ? 3 : 2,
      d_time: opensAt === null ? '' : dateTime(opensAt),
      ss_at: json.status === 2 && opensAt !== null ? dateTime(opensAt - 24 * 3600).slice(0, 16) : '',
      welfare_terms_type: 1,
      welfare_terms: terms.map(({ toyId, num }) => ({
        welfare_id: id,
        type: 'toy',
        t_id: toyId,
        t_num: num,
        cover: toys[toyId - 1].json.toy_cover,
        current_num: toysOwned.get(toyId) ?? 0,
      })),
    }
  }

  /** Hands the reward over and answers what the fan sees of it. */
  function grant(fan: Fan, offer: WelfareOffer) {
    const isThing = offer.json.type === 3
    const cdk = isThing ? newCdk() : ''
    // Put in front, so the newest comes first, ahead of the past rewards that ownedBy appends.
    if (isThing) fan.state(newOwned).unshift({ offer, cdk })
    fan.energy += offer.energy
    // The row reads the count at this moment, so a caller has to raise the counts before calling
    // grant.
    return {
      welfare: rowJson(offer, takenOf(offer)),
      cdk,
      qq: isThing ? customerServiceQQ : '',
      balance_info: { type: 'energy', balance: fan.energy },
    }
  }

  server.get('/api/v1/a/welfare/list', (c) => {
    const fan = world.fan(c)
    return ok(c, { time_stamp: now(), list: welfares.map((offer) => itemJson(fan, offer)) })
  })

  server.post('/api/v1/u/welfare/do', async (c) => {
    const { id, toy_id, amount = '1' } = await formOf(c)
    const offer = welfares.find((each) => String(each.id) === id)
    const count = Number(amount)
    if (!offer || !Number.isInteger(count) || count < 1) return refuse(c, 100002, '没有找到这个福利')
    if (!isOpen(offer)) return refuse(c, 100003, '现在不能兑换')
    // Nothing is awaited from here on, so the checks and changes run as one piece and two requests
    // cannot both take the last reward.
    const fan = world.fan(c)
    const isCards = offer.json.type === 2
    const taken = fan.state(newTaken)
    const ownTaken = taken.get(offer) ?? 0
    // user_num limits one fan, and num below limits all together. A request is refused whole: with
    // a limit of 3 and 2 taken, asking for 2 gives nothing, not 1.
    if (ownTaken + count > offer.json.user_num) return refuse(c, 100004, '兑换次数已经用完了')
    if (takenOf(offer) + count > offer.json.num) return refuse(c, 2001, '已经抢完了')

    // Cards cost toys of the one kind that the fan chose, everything else one set.
    const price = offer.terms.filter(({ toyId }) => !isCards || String(toyId) === toy_id)
    const owned = toysOf(fan)
    // An offer that asks for 3 of a toy needs 6 of it when count is 2.
    const isMissing = price.some(({ toyId, num }) => (owned.get(toyId) ?? 0) < num * count)
    // An empty price needs its own check. It occurs when toy_id fits none of the terms, and some
    // on an empty list finds nothing missing, so the reward would be free.
    if (price.length === 0 || isMissing) return refuse(c, 2003, '萌徒未集齐')
    for (const { toyId, num } of price) owned.set(toyId, (owned.get(toyId) ?? 0) - num * count)

    taken.set(offer, ownTaken + count)
    const takenByAll = world.state(newTaken)
    takenByAll.set(offer, (takenByAll.get(offer) ?? 0) + count)
    if (isCards) fan.state(newCards).count += count
    return ok(c, grant(fan, offer))
  })

  server.post('/api/v1/u/welfare/cdk_exchange', async (c) => {
    const { cdk = '' } = await formOf(c)
    const fan = world.fan(c)
    const used = fan.state(newCodes)
    // Own keys alone count, so an inherited name such as toString is no gift code.
    if (!Object.hasOwn(giftCodes, cdk)) return refuse(c, 100001, '无效兑换码')
    if (used.has(cdk)) return refuse(c, 2004, '已经兑换')
    // Remembered per fan, so another fan can still use the same code.
    used.add(cdk)
    return ok(c, grant(fan, giftCodes[cdk]))
  })

  server.get('/api/v1/u/welfare/have_list', (c) => {
    const fan = world.fan(c)
    const list = pageOf(c, ownedBy(fan)).map(({ offer, cdk }) => ({ ...itemJson(fan, offer), cdk }))
    return ok(c, { qq: customerServiceQQ, list })
  })
}

/*
 * Answers what a web game posts by looking its channel up in one map of async functions; a name
 * outside the map gets a fixed 404 text. Functions that need fields parse the message as JSON,
 * then turn to the shared game store, a server API or the preferences, and wrap the outcome with a
 * `code` and usually a `ret`. The current game and star are read from `StarRankGameDataStore` at
 * the time of the question. Functions that leave the game close its page and return null, which
 * `WebPageListener` passes on as the text `null`.
 */
import { AdHelper, AdScene } from '#business/ad/AdHelper.ts'
import { StarRankApi } from '#business/api/star_rank/StarRankApi.ts'
import { StarRankGameDataStore } from '#business/api/star_rank/StarRankGameDataStore.ts'
import { StarTeamApi } from '#business/api/star_team/StarTeamApi.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { toTasks } from '#business/route/toTasks.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { NativeCallManager } from '#common/native_call/NativeCallManager.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { integer, jsonObject, serviceLocator, text } from '#platform'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { PkgInfo } from '#system/utils/PkgInfo.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { JsMethodHandler } from './JsMethodHandler.ts'
import { type JsAnswer, WebPageListener } from './WebPageListener.ts'

/** What a web game can ask: who plays for whom, ads, scores, and what it sells. */
export const gameNativePageListener = () => new WebPageListener(activityPageJsHandler(), activityPageResponse)

/** Games may post on the last two as well, and hear that nobody answers there. */
const activityPageJsHandler = () =>
  [...handlers.keys(), 'SavePref', 'GetPref'].map((channel) => new JsMethodHandler(channel))

/**
 * Looking up in a Map keeps inherited names such as `toString` from being found.
 */
const activityPageResponse: JsAnswer = async (page, name, message) =>
  handlers.has(name) ? handlers.get(name)!(page, name, message) : '{code:404,ret:{}}'

const game = () => StarRankGameDataStore.type ?? ''
/**
 * Throws on a message that is not JSON. The answer's promise then rejects and nothing is called
 * back in the page.
 */
const read = (message: string) => jsonObject.fromJson(JSON.parse(message))
/** A key that the message lacks counts as empty. */
const textOf = (value: unknown) => text.fromJson(value ?? '')
const reply = (ret: unknown) => JSON.stringify({ code: '200', ret })

/** Games keep their texts apart from everything of the app's own. */
const prefsKey = (key: unknown) => `game_page/${textOf(key)}`

/**
 * Negative balances are raised to 0 before they become text, so energy -5 goes out as `0`. A
 * missing star stays null and does not turn into the text `null`.
 */
const GetUserInfo: JsAnswer = async () => {
  const user = serviceLocator.get(UserModel)
  return reply({
    userName: user.userName,
    userId: user.userId,
    xaid: (await NativeCallManager.getInstance().nativeCall(text, 'getAndroidId')) ?? '',
    userAvatar: user.userAvatar,
    energy: String(Math.max(user.energy, 0)),
    coin: NumUtil.decimalText(Math.max(user.coin, 0)),
    nper: StarRankGameDataStore.nper,
    star_id: StarRankGameDataStore.starid?.toString() ?? null,
    appVersion: await PkgInfo.version(),
  })
}

/**
 * Here `star_id` keeps the type it has in the store, whereas `GetUserInfo` sends it as text.
 */
const GetTeamInfo: JsAnswer = async () => {
  const { nper, starid, hightScore, starName } = StarRankGameDataStore
  return reply({ nper, star_id: starid, hightScore, starname: starName })
}

const ShowAd: JsAnswer = async () => {
  // Only the game `qa` has an ad scene of its own.
  const scene = game() === 'qa' ? AdScene.quizGame : AdScene.game
  return reply({ result: (await AdHelper.showAdSimple({ scene })) ? '1' : '0' })
}

/** 1 paid, 0 too few coins, 2 anything else. */
const CostMoney: JsAnswer = async (_page, _name, message) => {
  const { source } = read(message)
  const price = await StarTeamApi.preCostToRevive(textOf(source))
  // The price has to come first, because its data is what the payment sends. Without it nothing is
  // paid and the answer is 2.
  if (!price.success || price.data === null) return reply({ result: 2 })
  const { code, data } = await StarTeamApi.costToRevive(price.data)
  // Code 0 without data does not count as paid and falls through to 2.
  if (code === 0 && data !== null) return reply({ result: 1 })
  return reply({ result: code === 801 || code === 100500 ? 0 : 2 })
}

const PostGameResult: JsAnswer = async (_page, _name, message) => {
  const { score = null } = read(message)
  const starId = String(StarRankGameDataStore.starid)
  // The score goes out as text, so 7 and `'7'` reach the server alike. The answer carries the
  // server's code and no judgement of its own.
  const { code } = await StarRankApi.starRankPointGame(starId, game(), String(score))
  return reply({ result: String(code) })
}

const CloseGame: JsAnswer = async (page) => {
  page.close()
  return null
}

const OpenCoinShop: JsAnswer = async (page) => {
  page.close()
  RouteToPage.toPage('/shop_page/main', { params: { from: 10 } })
  return null
}

/** Energy is earned by tasks. */
const OpenEnergyShop: JsAnswer = async (page) => {
  page.close()
  toTasks('game')
  return null
}

/**
 * The key `token` is stored as `game_page/token`, so the app's own `token` stays untouched. A
 * missing value is stored as empty text, and the reply has no `ret`.
 */
const SavePref: JsAnswer = async (_page, _name, message) => {
  const { key, value } = read(message)
  await Prefs.setString(prefsKey(key), textOf(value))
  return JSON.stringify({ code: '200' })
}

/**
 * A key that was never stored is answered with empty text.
 */
const GetPref: JsAnswer = async (_page, _name, message) =>
  reply(await Prefs.get(prefsKey(read(message).key), 'string', ''))

/** The record of a server's answer, or its code. */
const fromServer =
  (ask: (message: string) => Promise<HttpResult<unknown>>): JsAnswer =>
  async (_page, _name, message) => {
    // A failure with code 123 becomes `{"code":"123","ret":{"result":"123"}}`, so games can read
    // it in either place.
    const { success, code, data } = await ask(message)
    if (success) return reply(data)
    return JSON.stringify({ code: String(code), ret: { result: String(code) } })
  }

/**
 * `game()` is called inside the function, here and below, so each request names the game of that
 * moment and not the one at import.
 */
const PropInfo = fromServer(() => StarTeamApi.propInfo(game()))
/**
 * A message without an `id` asks for prop 0.
 */
const BuyProp = fromServer((message) => StarTeamApi.buyProp(game(), integer.fromJson(read(message).id ?? 0)))
const PowerInfo = fromServer(() => StarTeamApi.powerInfo(game()))
const BuyPower = fromServer(() => StarTeamApi.buyPower(game()))
const CostPower = fromServer(() => StarTeamApi.costPower(game()))

/**
 * The keys are the channel names games post on, and they also feed the list of declared channels,
 * so an entry added here is both declared and answered. A function may go by another name:
 * `SavePref` answers `SetPrefs`.
 */
const handlers = new Map<string, JsAnswer>(
  Object.entries({
    GetUserInfo,
    GetTeamInfo,
    ShowAd,
    CostMoney,
    PostGameResult,
    CloseGame,
    OpenCoinShop,
    OpenEnergyShop,
    SetPrefs: SavePref,
    GetPrefs: GetPref,
    GetPropInfo: PropInfo,
    BuyProp,
    GetPowerInfo: PowerInfo,
    BuyPower,
    CostPower,
  }),
)

/*
 * Writes the usage rows of the home page, each with the login code and the fan's energy at that
 * moment. The energy comes from the "user_info" event: the constructor subscribes to it and keeps
 * the latest payload. showHomePage() waits for the first user, whereas the taps report at once, if
 * need be with 0. All rows pass through the private #report.
 */
import type { UserModel } from '#business/model/UserModel.ts'
import { text } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { reportTable, type ValuesOf } from '#tellus'
import { loginCode } from '../loginCode.ts'

const HomePageReportTracer = reportTable('lumaroo_mainpage', {
  log_on: 1,
  banner_id: '',
  feature_id: '',
  alarm_id: '',
  alarm_name: '',
  alarm_price: '',
  wallpaper_id: '',
  red_num: '',
  star_id: '',
  json_id: '',
  lunbo_id: '',
  total_coin: text,
  action: null,
})

const tag = 'HomePageReport'

export class HomePageReport {
  /**
   * Null until the first "user_info", and again whenever that event carries null.
   */
  #user: UserModel | null = null

  constructor() {
    LogUtil.log({ tag, msg: 'HomePageReport(), ' })
    EasyEvents.register('user_info', {
      valueListener: ({ payload }) => {
        this.#user = payload as UserModel | null
        LogUtil.log({ tag, msg: `onUserInfo(), enery:${this.#energy}` })
      },
    })
  }

  /** Waits until the fan's balance is known. */
  async showHomePage(): Promise<void> {
    // Without the wait, the opening row could say "0" merely because the user had not arrived yet.
    await FutureUtil.doUntil(() => this.#user !== null)
    LogUtil.log({ tag, msg: 'showHomePage()' })
    this.setNormalAction('19')
  }

  /**
   * Taps: 1 mine, 2 energy, 3 lottery, 4 energy bubble collected, 6, 8, 14, 16 more recommendations, highlights,
   * alarms, wallpapers, 17 discover tab, 18 custom tab. Scrolls: 20 page, 21 page loads more, 23 wallpapers,
   * 24 recommendations.
   */
  setNormalAction(code: string): void {
    // The code goes in as a string here, while the methods that add ids or counts pass a number.
    this.#report({ action: code })
  }

  clickTask(): void {
    this.setNormalAction('30')
  }

  clickStarTeam(): void {
    this.setNormalAction('29')
  }

  tapRecommend(videoId: string | null): void {
    this.#report({ action: 5, banner_id: videoId })
  }

  tapHighlights(videoId: string | null): void {
    this.#report({ action: 7, feature_id: videoId })
  }

  playOrSetAlarm(isPlay: boolean, alarmId: number | null, title: string | null): void {
    // Playing is action 9, setting is 10.
    this.#report({ action: isPlay ? 9 : 10, alarm_id: alarmId?.toString(), alarm_name: title })
  }

  tapWallpaper(wallpaperId: number | null): void {
    this.#report({ action: 15, wallpaper_id: wallpaperId?.toString() })
  }

  clickChatIcon(unread: number): void {
    this.#report({ action: 25, red_num: String(unread) })
  }

  showChatNotify(starId: string | null, topicId: string | null): void {
    this.#report({ action: 26, star_id: starId, json_id: topicId })
  }

  clickChatNotify(starId: string | null, topicId: string | null): void {
    this.#report({ action: 27, star_id: starId, json_id: topicId })
  }

  clickSwipe(bannerId: number | null): void {
    this.#report({ action: 28, lunbo_id: bannerId?.toString() })
  }

  get #energy(): number {
    // No user, no energy and a negative energy all count as 0: -3 gives 0, 120 gives 120.
    return Math.max(this.#user?.energy ?? 0, 0)
  }

  #report(values: ValuesOf<typeof HomePageReportTracer>): void {
    // total_coin carries the energy as text. With an energy of 120, clickChatIcon(3) reports
    // action 25, red_num "3" and total_coin "120". The values come last, so they would override
    // the two common keys.
    new HomePageReportTracer({ log_on: loginCode(), total_coin: String(this.#energy), ...values }).report()
  }
}

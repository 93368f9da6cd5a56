import { SplashConfig } from '#business/bean/splash/SplashConfig.ts'
import { jsonObject, listOf, text } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'

const enabledKey = 'key_splash_enabled'
const firstShowKey = 'key_is_first_show'
const countKey = (id: number | null) => `key_display_count${id}`
const configKey = 'key_store_splash_config'
const texts = listOf(text, 'refuse')

/** What the phone keeps of the launch page's ads: the last delivery, and how often each was shown. */
export class SplashLocalSettings {
  static async isSplashEnable(): Promise<boolean> {
    return (await Prefs.get(enabledKey, 'int', 0)) === 1
  }

  static writeSplashSwitch(value: number): Promise<void> {
    return Prefs.setInt(enabledKey, value)
  }

  /** Until the first attempt to show an ad has passed. */
  static isFirstShow(): Promise<boolean> {
    return Prefs.get(firstShowKey, 'bool', true)
  }

  static writeFirstShow(value: boolean): Promise<void> {
    return Prefs.setBool(firstShowKey, value)
  }

  static readLocalPrefCount(id: number | null): Promise<number> {
    return Prefs.get(countKey(id), 'int', 0)
  }

  static writeLocalPrefCount(id: number | null, count: number): Promise<void> {
    return Prefs.setInt(countKey(id), count)
  }

  /** Null when there are none, or none that can be read. */
  static async readSplashConfig(): Promise<SplashConfig[] | null> {
    try {
      const stored = await Prefs.get(configKey, 'string', '')
      if (stored === '') return null
      const { data } = jsonObject.fromJson(JSON.parse(stored))
      return texts.fromJson(data).map((ad) => SplashConfig.fromJson(JSON.parse(ad)))
    } catch {
      return null
    }
  }

  /** An empty list leaves the stored one. */
  static async writeSplashConfig(ads: readonly SplashConfig[]): Promise<void> {
    if (ads.length === 0) return
    const delivered = JSON.stringify({ data: ads.map((ad) => JSON.stringify(ad)) })
    if (delivered === (await Prefs.get(configKey, 'string', '').catch(() => ''))) return
    LogUtil.info({ tag: 'Splash', msg: `--- write local = ${delivered}` })
    await Prefs.setString(configKey, delivered)
  }
}

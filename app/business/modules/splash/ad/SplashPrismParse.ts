import { SplashConfig } from '#business/bean/splash/SplashConfig.ts'
import { integer, type JsonObject, listOf, text } from '#platform'
import { DataParse } from '#prism'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { SplashLocalSettings } from './SplashLocalSettings.ts'

const ads = listOf(SplashConfig, 'refuse')

/** Stores the ads of the remote configuration for the next start. */
export class SplashPrismParse extends DataParse {
  readonly name = 'SplashCloudConfig'
  readonly section = 'splash_cloud_config'
  readonly funcType = 3

  protected override doParseData(section: JsonObject): void {
    const delivered: unknown = JSON.parse(text.fromJson(section.SplashCloudConfig))
    const isOn = integer.fromJson(JSON.parse(text.fromJson(section.switch)))
    LogUtil.info({ tag: 'Splash', msg: `--- switch = ${isOn}` })
    // Ads can be switched off even with a list that can't be read.
    void SplashLocalSettings.writeSplashSwitch(isOn)
    void SplashLocalSettings.writeSplashConfig(ads.fromJson(delivered))
  }
}

/** Build switches for debugging; they choose among the hosts of the settings. */
export class DebugSettings {
  static proxyIP = ''
  static isOpenDebugHost = false
  static isOpenDebugPreReleaseHost = false
  static isOpenDebugLog = false

  static get proxyAddress(): string {
    return DebugSettings.proxyIP === '' ? '' : `PROXY ${DebugSettings.proxyIP}:8888`
  }
}

import { Prefs } from './Prefs.ts'

const privacyVisible = '_key_privacy_is_visible'
const authorized = '_key_user_is_authorized'

/** A consent that can't be read was not given. */
const read = (key: string) => Prefs.get(key, 'bool', false).catch(() => false)

/** What the launch page remembers of the fan's consent. */
export class LocalSettings {
  static isPrivacyVisible(): Promise<boolean> {
    return read(privacyVisible)
  }

  static setPrivacyVisible(visible: boolean): void {
    void Prefs.setBool(privacyVisible, visible)
  }

  static isAuthorized(): Promise<boolean> {
    return read(authorized)
  }

  static setAuthorized(accepted: boolean): void {
    void Prefs.setBool(authorized, accepted)
  }
}

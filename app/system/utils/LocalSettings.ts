import { Prefs } from './Prefs.ts'

const privacyVisible = '_key_privacy_is_visible'
const authorized = '_key_user_is_authorized'

/** What the launch page remembers of the fan's consent. */
export class LocalSettings {
  static isPrivacyVisible(): Promise<boolean> {
    return Prefs.get(privacyVisible, 'bool', false)
  }

  static setPrivacyVisible(visible: boolean): void {
    void Prefs.setBool(privacyVisible, visible)
  }

  static isAuthorized(): Promise<boolean> {
    return Prefs.get(authorized, 'bool', false)
  }

  static setAuthorized(accepted: boolean): void {
    void Prefs.setBool(authorized, accepted)
  }
}

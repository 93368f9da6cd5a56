/** Everything that differs between installations. A host may hand in its own values before the app starts. */
export interface Settings {
  apiHost: string
  apiTestHost: string
  apiPreReleaseHost: string
  feedbackHost: string
  loginHost: string
  loginTestHost: string
  loginPreReleaseHost: string
  weChatLoginAppId: string
  qqLoginAppId: string
  /** The account that store reviewers log in with. */
  reviewAccount: string
  reviewPassword: string
}

declare global {
  interface Window {
    /** Set by the native host, or by the page that the sandbox serves, before the app's script runs. */
    xinggang?: { host: import('#platform').HostPort; settings?: Partial<Settings> }
  }
}

const defaults: Settings = {
  apiHost: 'https://api.xinggang.example',
  apiTestHost: 'https://api-test.xinggang.example',
  apiPreReleaseHost: 'https://api-pre.xinggang.example',
  feedbackHost: 'https://feedback.xinggang.example',
  loginHost: 'https://login.xinggang.example',
  loginTestHost: 'https://login-test.xinggang.example',
  loginPreReleaseHost: 'https://login-pre.xinggang.example',
  weChatLoginAppId: 'wx0000000000000000',
  qqLoginAppId: '100000000',
  reviewAccount: '',
  reviewPassword: '',
}

export const settings: Settings = { ...defaults, ...window.xinggang?.settings }

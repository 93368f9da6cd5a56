/** Everything that differs between installations. A host may hand in its own values before the app starts. */
export interface Settings {
  apiHost: string
  apiTestHost: string
  apiPreReleaseHost: string
  feedbackHost: string
  /** The app's numbers at the feedback service. */
  feedbackAppIds: { android: number; ios: number }
  loginHost: string
  loginTestHost: string
  loginPreReleaseHost: string
  weChatLoginAppId: string
  qqLoginAppId: string
  /** The account that store reviewers log in with. */
  reviewAccount: string
  reviewPassword: string
  /** The object store that takes the fans' pictures; the bucket's name ends in "-" and the app id. */
  cosAppId: string
  cosBucket: string
  /** Marks the app's answers to the host's "getContent". */
  getContentPrefix: string
  /** The font for medium texts on Android, and what its file must be like. */
  mediumFont: { url: string; length: number; sha256: string }
}

declare global {
  interface Window {
    /** Set by the native host, or by the page that the sandbox serves, before the app's script runs. */
    xinggang?: {
      host: import('#platform').HostPort
      settings?: Partial<Settings>
      /** Offered by the app to the sandbox's panel. */
      logOut?: () => void
    }
  }
}

const defaults: Settings = {
  apiHost: 'https://api.xinggang.example',
  apiTestHost: 'https://api-test.xinggang.example',
  apiPreReleaseHost: 'https://api-pre.xinggang.example',
  feedbackHost: 'https://feedback.xinggang.example',
  feedbackAppIds: { android: 46, ios: 47 },
  loginHost: 'https://login.xinggang.example',
  loginTestHost: 'https://login-test.xinggang.example',
  loginPreReleaseHost: 'https://login-pre.xinggang.example',
  weChatLoginAppId: 'wx0000000000000000',
  qqLoginAppId: '100000000',
  reviewAccount: '',
  reviewPassword: '',
  cosAppId: '1250000000',
  cosBucket: 'xinggang-1250000000',
  getContentPrefix: 'ui_',
  mediumFont: {
    url: 'https://files.xinggang.example/app_test/app_font/SourceHanSansCN-Medium.ttf',
    length: 1_995_456,
    sha256: '',
  },
}

export const settings: Settings = { ...defaults, ...window.xinggang?.settings }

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
  userAgreementUrl: string
  privacyPolicyUrl: string
  termsOfServiceUrl: string
  purchaseAgreementUrl: string
  /** Where invited friends get the app; its code is on every invitation. */
  appDownloadUrl: string
  /** The makers' ids for rewarded ads. */
  ads: {
    android: { appId: string; slotId: string; makersStoreSlotId: string }
    ios: { appId: string; slotId: string }
    other: { appId: string; slotId: string }
  }
  crashReporter: { androidAppId: string; iosAppId: string }
  /** The remote configuration's two servers; only iOS asks them itself. */
  prismVersionHost: string
  prismDataHost: string
  /** What QQ is told of who opens a chat with the customer service. */
  qqWebSource: string
  /** The fans' QQ group while the remote configuration names none. */
  defaultQQGroup: string
  /** Hears once where an install came from, in a body scrambled with a key of 16 characters. */
  conversionHost: string
  conversionKey: string
  /** Marks the app's answers to the host's "getContent". */
  getContentPrefix: string
  /** The font for medium texts on Android, and what its file must be like; without a checksum there is none. */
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
  userAgreementUrl: 'https://www.xinggang.example/agreement.html',
  privacyPolicyUrl: 'https://www.xinggang.example/policies/675376605d3e11ea91c3f76f18c0bf02',
  termsOfServiceUrl: 'https://www.xinggang.example/policies/terms-cn',
  purchaseAgreementUrl: 'https://www.xinggang.example/zh-CN/policies/commodity-purchase-agreement',
  appDownloadUrl: 'https://www.xinggang.example/app',
  ads: {
    android: { appId: '5000001', slotId: '945000001', makersStoreSlotId: '945000002' },
    ios: { appId: '5000002', slotId: '945000003' },
    other: { appId: '5000003', slotId: '945000004' },
  },
  crashReporter: { androidAppId: 'xinggang-android', iosAppId: 'xinggang-ios' },
  prismVersionHost: 'https://config.xinggang.example',
  prismDataHost: 'https://config-data.xinggang.example',
  qqWebSource: 'www.xinggang.example',
  defaultQQGroup: '600000001',
  conversionHost: 'https://match.xinggang.example',
  conversionKey: 'xinggang-harbour',
  getContentPrefix: 'ui_',
  mediumFont: {
    url: 'https://files.xinggang.example/app_test/app_font/SourceHanSansCN-Medium.ttf',
    length: 1_995_456,
    sha256: '',
  },
}

export const settings: Settings = { ...defaults, ...window.xinggang?.settings }

import type { Settings } from '#settings'

/** The store's reviewer, as the sandbox server knows them. */
export const reviewer = { account: '13800000000', password: 'xinggang+100%' }

/** The app's settings for one world of the sandbox server, on a second origin as in the real world. */
export function sandboxSettings(world: string, port: string = location.port): Partial<Settings> {
  const server = `http://localhost:${port}/~sandbox/${world}`
  return {
    apiHost: server,
    apiTestHost: `${server}/test-server`,
    apiPreReleaseHost: `${server}/pre-release-server`,
    feedbackHost: `${server}/feedback`,
    loginHost: `${server}/login`,
    loginTestHost: `${server}/login-test`,
    loginPreReleaseHost: `${server}/login-pre-release`,
    reviewAccount: reviewer.account,
    reviewPassword: reviewer.password,
    userAgreementUrl: `${server}/agreements/agreement`,
    privacyPolicyUrl: `${server}/agreements/privacy`,
    termsOfServiceUrl: `${server}/agreements/terms`,
    purchaseAgreementUrl: `${server}/agreements/purchase`,
    appDownloadUrl: `${server}/agreements/download`,
    prismVersionHost: `${server}/config`,
    prismDataHost: `${server}/config`,
    conversionHost: `${server}/match`,
    mediumFont: {
      url: `http://localhost:${port}/~sandbox/media/SourceHanSansCN-Medium.woff2`,
      length: 1_145_108,
      sha256: '6bcd53ece2d2c97331aff03b064a565a70074c7890e50048904c5594b799aaf7',
    },
  }
}

/** How a login ended. */
export const LoginState = {
  success: 'success',
  failed: 'failed',
  cancel: 'cancel',
  /** The login server refuses this login and asks for a QQ or WeChat account. */
  unsafe: 'unsafe',
} as const
export type LoginState = (typeof LoginState)[keyof typeof LoginState]

import { LoginHelper } from '#common/login/LoginHelper.ts'
import { accountCodes } from '../loginTypeCode.ts'

/** How the lottery's rows tell the account: 1 none, 2 QQ, 3 WeChat, 0 any other. */
export const lotteryLogin = () =>
  LoginHelper.isAccountLogin ? (accountCodes[LoginHelper.loginType] ?? 0) : 1

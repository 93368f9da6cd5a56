import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'

const codes: Partial<Record<LoginType, number>> = { [LoginType.qq]: 2, [LoginType.weChat]: 3 }

/** How the lottery's rows tell the account: 1 none, 2 QQ, 3 WeChat, 0 any other. */
export const lotteryLogin = () => (LoginHelper.isAccountLogin ? (codes[LoginHelper.loginType] ?? 0) : 1)

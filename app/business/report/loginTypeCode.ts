import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'

/** Of the accounts that rows tell apart. */
export const accountCodes: Partial<Record<LoginType, number>> = { [LoginType.qq]: 2, [LoginType.weChat]: 3 }

/** How some rows tell the account: 1 none, 2 QQ, 3 WeChat. Others only say whether there is one, see `loginCode`. */
export const loginTypeCode = () => accountCodes[LoginHelper.loginType] ?? 1

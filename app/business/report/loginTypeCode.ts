import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'

const codes: Partial<Record<LoginType, number>> = { [LoginType.qq]: 2, [LoginType.weChat]: 3 }

/** How some rows tell the account: 1 none, 2 QQ, 3 WeChat. Others only say whether there is one, see `loginCode`. */
export const loginTypeCode = () => codes[LoginHelper.loginType] ?? 1

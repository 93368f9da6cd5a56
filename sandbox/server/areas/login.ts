/*
 * Signs a fan in by device, by oauth code or by the reviewer's password. Each route checks its
 * form and builds a token from a prefix and the proof; welcome then passes the token to
 * world.fanOf and sends the account. The prefix keeps equal values from different routes apart.
 */
import type { Context } from 'hono'
import { reviewer } from '../../settings.ts'
import { formOf, ok, refuse } from '../answer.ts'
import { now } from '../catalog/time.ts'
import type { Area } from '../World.ts'

/** The login server. The phone's proof names the fan, so the same proof finds the same account again. */
export const login: Area = (server, world) => {
  // One pattern takes all three installations, and since no handler reads the name, they share
  // their fans.
  const path = '/:installation{login|login-test|login-pre-release}/api/auth/v2/login'

  const welcome = (c: Context, token: string) => {
    const fan = world.fanOf(token)
    return ok(c, {
      avatar: fan.avatar,
      nickname: fan.nickname,
      openid: `openid-${fan.id}`,
      timestamp: now(),
      token,
      uid: fan.id,
      uuid: `uuid-${fan.id}`,
    })
  }

  server.post(`${path}/device`, async (c) => {
    const { device_id } = await formOf(c)
    return device_id ? welcome(c, `device-${device_id}`) : refuse(c, 100001, '设备信息不完整')
  })

  server.post(`${path}/oauth`, async (c) => {
    const { code, platform } = await formOf(c)
    return code ? welcome(c, `${platform}-${code}`) : refuse(c, 100001, '授权码无效')
  })

  server.post(`${path}/mobile`, async (c) => {
    const { mobile, password } = await formOf(c)
    const isReviewer = mobile === reviewer.account && password === reviewer.password
    return isReviewer ? welcome(c, `mobile-${mobile}`) : refuse(c, 100003, '账号或密码错误')
  })
}

import { formOf, ok, refuse } from '../answer.ts'
import { fans } from '../catalog/fans.ts'
import type { Area } from '../World.ts'

/** A friend who has invited the fan; with this code the fan accepts. */
const friend = { code: 'GW10023108', fan: fans[0] }

const newInvitation = () => ({ isAccepted: false })

/** Fans invite their friends with a code of their own. */
export const invite: Area = (server, world) => {
  server.get('/api/v1/u/invite/me', (c) => ok(c, { invite_code: `GW${world.fan(c).id}` }))

  server.post('/api/v1/u/invite/record', async (c) => {
    const { invite_code } = await formOf(c)
    const fan = world.fan(c)
    const invitation = fan.state(newInvitation)
    if (invite_code === `GW${fan.id}`) return refuse(c, 8001, '不能邀请自己')
    if (invite_code !== friend.code) return refuse(c, 600, '邀请码不存在')
    if (invitation.isAccepted) return refuse(c, 8002, '已经填写过邀请码')
    invitation.isAccepted = true
    const { avatar, nickname } = friend.fan
    return ok(c, { avatar, nickname })
  })
}

import { ok } from '../answer.ts'
import type { Area } from './areas.ts'

export const user: Area = (server, world) => {
  server.get('/api/v1/a/me', (c) => {
    const fan = world.fan(c)
    return ok(c, {
      avatar: fan.avatar,
      id: fan.id,
      nickname: fan.nickname,
      identity: '港湾见习水手',
      is_real_name: false,
      avatar_review: 0,
      balance_info: [
        { type: 'energy', balance: fan.energy },
        { type: 'coin', balance: fan.coins },
      ],
    })
  })
}

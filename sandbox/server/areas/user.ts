/*
 * Answers the fan's profile, changes name and avatar, and hands out paths for uploads. A new
 * avatar is at first just recorded in the fan's state. Its review is a matter of elapsed time,
 * worked out when the profile is read, and that reading is also what puts a passed avatar in
 * place.
 */
import type { Context } from 'hono'
import { addressOf, formOf, ok, refuse } from '../answer.ts'
import { day, now } from '../catalog/time.ts'
import type { Area } from '../World.ts'

const secondsOfReview = 60
const newProfile = (): { upload: { path: string; at: number; isRefused: boolean } | null } => ({
  upload: null,
})

/** The fan's profile, the check for a store review, and feedback. */
export const user: Area = (server, world) => {
  server.get('/api/v1/a/me', (c) => {
    const fan = world.fan(c)
    const { upload } = fan.state(newProfile)
    const isReviewed = upload === null || upload.at + secondsOfReview <= now()
    // A refused upload does not get past this condition, so the avatar from before stays.
    if (upload && !upload.isRefused && isReviewed) fan.avatar = addressOf(c, world, `/objects/${upload.path}`)
    // avatar_review is 10 during the first 60 seconds, even for an upload that will be refused,
    // then 20 if it was refused and 0 if it passed. Without an upload it is 0.
    return ok(c, {
      avatar: fan.avatar,
      id: fan.id,
      nickname: fan.nickname,
      identity: fan.isAccount ? '港湾见习水手' : '路过港湾的旅人',
      is_real_name: false,
      avatar_review: !isReviewed ? 10 : upload?.isRefused ? 20 : 0,
      balance_info: fan.balances,
    })
  })

  server.post('/api/v1/u/user/change/name', async (c) => {
    const { nickname = '' } = await formOf(c)
    // The + also refuses an empty name, which is what a missing one becomes.
    if (!/^[\p{L}\p{N}_\- ·]+$/u.test(nickname)) return refuse(c, 122000, '昵称含有不合法的字符')
    world.fan(c).nickname = nickname
    return ok(c)
  })

  server.post('/api/v1/u/user/change/avatar', async (c) => {
    const { avatar_path } = await formOf(c)
    if (!avatar_path) return refuse(c, 100001, '没有收到头像')
    const profile = world.fan(c).state(newProfile)
    const last = profile.upload
    // The second is taken as soon as the first has passed, and refused: so a developer sees both in one day.
    const isNextRefusal = last?.isRefused === false && last.at + secondsOfReview <= now()
    if (last && day(last.at) === day(now()) && !isNextRefusal) {
      return refuse(c, 124000, '一天只能修改一次头像')
    }
    // An upload that follows an unrefused one is refused, and one that follows a refusal passes,
    // so the results alternate, on later days too.
    profile.upload = { path: avatar_path.replace(/^\//, ''), at: now(), isRefused: last?.isRefused === false }
    return ok(c)
  })

  const prepareUpload = (c: Context) => {
    // Splitting an empty string gives one empty name, which the filter removes.
    const names = (c.req.query('file_name') ?? '').split(',').filter(Boolean)
    // The paths keep the order of the names. The UUID keeps files of the same name apart.
    return ok(c, {
      file_path: names.map(
        (name) => `fans/${world.fan(c).id}/${crypto.randomUUID()}-${name.split('/').at(-1)}`,
      ),
      tmp_secret_id: 'sandbox-id',
      tmp_secret_key: 'sandbox-key',
      session_token: 'sandbox-session',
      start_time: now(),
      expired_time: now() + 1800,
    })
  }
  server.get('/api/v1/u/user/avatar/upload_pre', prepareUpload)
  server.get('/api/v1/u/post/upload_pre', prepareUpload)

  server.get('/api/v1/message', (c) => ok(c, { audit_status: 0, ver: c.req.query('ver') ?? '' }))

  server.post('/feedback/report', (c) => ok(c, '感谢你的来信'))
}

import type { LaunchAds } from '../../host/channels/launchAds.ts'
import { sections } from '../../host/channels/prism.ts'
import { plain } from '../answer.ts'
import type { Area } from '../World.ts'

/** The makers' other servers: the remote configuration as iOS asks for it, and the match of installs with ads. */
export const makers: Area = (server) => {
  server.get('/config/:product/getversions.php', (c) => plain(c, { rc: 0, data: { business_config: '1' } }))
  server.get('/config/api/GetCloudMsgAdv', (c) => {
    const media = `${new URL(c.req.url).origin}/~sandbox/media/`
    const ads = (c.req.query('ads') ?? 'any') as LaunchAds
    const data = Object.entries(sections(media, ads)).map(([section, keyValue], index) => {
      return { id: index + 1, func_type: 3, section, priority: '1', key_value: keyValue }
    })
    return plain(c, { count: data.length, data, pkg: c.req.query('pkg') ?? null })
  })
  server.post('/match/v4/api/302/match', (c) => plain(c, { ret: 1, msg: 'ok' }))
}

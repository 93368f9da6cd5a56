import { fileNameOf, isJsonObject, type JsonObject, localFiles } from '#platform'
import type { Channel, SandboxHost } from '../SandboxHost.ts'

interface Setting extends JsonObject {
  id: number
  show_id: string
  target_phone_num: string | null
  showEntity: JsonObject
  status: number
}

const settingsOf = (host: SandboxHost) => (host.recall('caller shows') ?? []) as Setting[]
const pathOf = (showId: string) => `/phone/caller_shows/${fileNameOf(showId)}.mp4`

/** The phone's caller shows, with videos of its own. */
export const callershow: readonly Channel[] = [
  {
    name: 'com.vendra.callershow.channel',
    methods: {
      setCallerShow: async (args, host) => {
        const { setting, videoUrl } = dataOf(args) as { setting: string; videoUrl: string }
        const sent = JSON.parse(setting) as Setting
        const showId = String(sent.showEntity.show_id)
        try {
          const video = await host.fetch(videoUrl, {})
          if (!video.ok) return -3
          await localFiles.write(pathOf(showId), await video.blob())
        } catch {
          return -3
        }
        const others = settingsOf(host).filter(({ show_id }) => show_id !== showId)
        const size = (await localFiles.stat(pathOf(showId)))?.size
        const showEntity = { ...sent.showEntity, show_id: showId, file_size: size, save_date: Date.now() }
        const id = Number(host.recall('caller shows given')) + 1
        host.remember('caller shows given', id)
        host.remember('caller shows', [...others, { ...sent, id, show_id: showId, showEntity }])
        return 1
      },
      queryAllCallerShow: (_args, host) => JSON.stringify(settingsOf(host)),
      getCallShowPath: async (args) => {
        const path = pathOf(String((args as JsonObject).show_id))
        return (await localFiles.stat(path)) && path
      },
      updateCallShowSettings: (args, host) => {
        const changed = dataOf(args) as Setting
        const settings = settingsOf(host)
        host.remember(
          'caller shows',
          settings.map((each) => (each.id === changed.id ? changed : each)),
        )
        return settings.some(({ id }) => id === changed.id)
      },
      deleteCallerShow: async (args, host) => {
        const { target_phone_num = null, show_id = null } = args as Partial<Setting>
        const isMeant = (each: Setting) =>
          each.target_phone_num === target_phone_num && (show_id === null || each.show_id === show_id)
        const settings = settingsOf(host)
        host.remember(
          'caller shows',
          settings.filter((each) => !isMeant(each)),
        )
        for (const each of settings.filter(isMeant)) await localFiles.remove(pathOf(each.show_id))
      },
    },
  },
]

function dataOf(args: unknown): JsonObject {
  const data: unknown = isJsonObject(args) ? JSON.parse(String(args.data)) : null
  return isJsonObject(data) ? data : {}
}

/** A call comes in, with the newest show that is switched on; false when there is none. */
export async function callIn(host: SandboxHost): Promise<boolean> {
  const show = settingsOf(host).findLast(({ status }) => status === 1)
  if (!show) return false
  await host.cover(() =>
    host.ask({
      title: '138 0000 0000',
      text: String(show.showEntity.show_name ?? ''),
      choices: [
        { label: '接听', value: true },
        { label: '拒绝', value: false },
      ],
      otherwise: true,
      fullScreen: true,
      plays: { video: pathOf(show.show_id) },
    }),
  )
  return true
}

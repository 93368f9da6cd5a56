import { HostError, isJsonObject } from '#platform'
import type { Channel, SandboxHost } from '../SandboxHost.ts'

type Scenes = Record<number, readonly { id: number; name: string }[]>

/** What each scene of the app needs of the phone. */
const android: Scenes = {
  1: [
    { id: 11, name: '读取手机状态' },
    { id: 12, name: '读写存储' },
  ],
  2: [{ id: 21, name: '设置闹钟并在其他应用上层显示' }],
  3: [
    { id: 31, name: '接听来电' },
    { id: 32, name: '在其他应用上层显示' },
  ],
  4: [{ id: 41, name: '访问照片和存储' }],
}
const ios: Scenes = {
  2: [{ id: 51, name: '通知' }],
  4: [{ id: 52, name: '照片' }],
}
const scenesOf = ({ platform }: SandboxHost) => (platform === 'ios' ? ios : android)
const idsOf = (host: SandboxHost, scene: number) => (scenesOf(host)[scene] ?? []).map(({ id }) => id)

/** Asks for permissions as the phone's system does, and remembers the answers. */
export const permission: readonly Channel[] = [
  {
    name: 'com.vendra.quillfern/permission_sdk',
    methods: {
      getPermissionIds: (args, host) => idsOf(host, number(args, 'scene')),
      // Android sends ids, iOS a scene.
      check: (args, host) => missing(host, asked(args, host)).length === 0,
      request: async (args, host) => ((await request(host, asked(args, host))) ? 1 : 2),
      getUnAuthoritiesPermissions: (args, host) => missing(host, asked(args, host)),
      requestPermission: (args, host) => request(host, asked(args, host)),
      isAlwaysDenied: (args, host) => asked(args, host).some((id) => answers(host)[id] === false),
      jumpPermissionPage: (args, host) => {
        void visitSettings(host, asked(args, host))
        return true
      },
    },
  },
]

function number(args: unknown, key: string): number {
  const value = isJsonObject(args) ? args[key] : null
  if (typeof value !== 'number') throw new HostError('args', `"${key}" must be a number`)
  return value
}

function asked(args: unknown, host: SandboxHost): number[] {
  return isJsonObject(args) && Array.isArray(args.ids) ? args.ids : idsOf(host, number(args, 'scene'))
}

const answers = (host: SandboxHost) => (host.recall('permissions') ?? {}) as Record<number, boolean>
const missing = (host: SandboxHost, ids: number[]) => ids.filter((id) => !answers(host)[id])

async function request(host: SandboxHost, ids: number[]): Promise<boolean> {
  const names = Object.values(scenesOf(host))
    .flat()
    .filter(({ id }) => missing(host, ids).includes(id))
    .map(({ name }) => name)
  if (names.length === 0) return true
  const granted = await host.ask({
    title: '要允许“澄悦星港”使用以下权限吗？',
    text: names.join('、'),
    choices: [
      { label: '允许', value: true },
      { label: '拒绝', value: false },
    ],
    otherwise: true,
  })
  host.remember('permissions', {
    ...answers(host),
    ...Object.fromEntries(missing(host, ids).map((id) => [id, granted])),
  })
  return granted
}

async function visitSettings(host: SandboxHost, ids: number[]): Promise<void> {
  host.visibility.set('background')
  await request(host, ids)
  host.visibility.set('foreground')
}

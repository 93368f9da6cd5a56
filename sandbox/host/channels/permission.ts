import { HostError, isJsonObject } from '#platform'
import type { Channel, SandboxHost } from '../SandboxHost.ts'

/** What each scene of the app needs of the phone. */
const scenes: Record<number, readonly { id: number; name: string }[]> = {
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
const idsOf = (scene: number) => (scenes[scene] ?? []).map(({ id }) => id)

/** Asks for permissions as the phone's system does, and remembers the answers. */
export const permission: readonly Channel[] = [
  {
    name: 'com.vendra.quillfern/permission_sdk',
    methods: {
      getPermissionIds: (args) => idsOf(number(args, 'scene')),
      // Android sends ids, iOS a scene.
      check: (args, host) => missing(host, asked(args)).length === 0,
      request: async (args, host) => ((await request(host, asked(args))) ? 1 : 2),
      getUnAuthoritiesPermissions: (args, host) => missing(host, asked(args)),
      requestPermission: (args, host) => request(host, asked(args)),
      isAlwaysDenied: (args, host) => asked(args).some((id) => answers(host)[id] === false),
      jumpPermissionPage: (args, host) => {
        void visitSettings(host, asked(args))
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

function asked(args: unknown): number[] {
  return isJsonObject(args) && Array.isArray(args.ids) ? args.ids : idsOf(number(args, 'scene'))
}

const answers = (host: SandboxHost) => (host.recall('permissions') ?? {}) as Record<number, boolean>
const missing = (host: SandboxHost, ids: number[]) => ids.filter((id) => !answers(host)[id])

async function request(host: SandboxHost, ids: number[]): Promise<boolean> {
  const names = Object.values(scenes)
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

import { isJsonObject } from '#platform'
import type { Channel, SandboxHost } from '../SandboxHost.ts'

const device = 256

/** Logins with this phone, QQ and WeChat, and WeChat payments; outcomes come as events, as on a phone. */
export const login: readonly Channel[] = [
  {
    name: 'com.vendra.login/method',
    methods: {
      init: () => null,
      isInstalled: () => true,
      login: (args, host) => {
        const type = isJsonObject(args) ? args.type : device
        const result =
          type === device ? JSON.stringify({ device_id: deviceId(), model: 'Sandbox' }) : 'xinggang-fan'
        tell(host, { option: 0, type, state: 'success', result })
      },
      pay: (_args, host) => tell(host, { option: 1, state: 'success' }),
    },
  },
]

function tell(host: SandboxHost, event: unknown): void {
  setTimeout(() => host.emit('com.vendra.login/event', event))
}

/** The same phone after every restart. */
function deviceId(): string {
  const key = 'sandbox/device-id'
  const id = localStorage.getItem(key) ?? crypto.randomUUID()
  localStorage.setItem(key, id)
  return id
}

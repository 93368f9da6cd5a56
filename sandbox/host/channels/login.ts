import { isJsonObject } from '#platform'
import type { Channel, SandboxHost } from '../SandboxHost.ts'

const device = 256
const names: Record<number, string> = { 257: '微信', 258: 'QQ' }

/** Logins with this phone, QQ and WeChat, and WeChat payments. Outcomes come later, as events. */
export const login: readonly Channel[] = [
  {
    name: 'com.vendra.login/method',
    methods: {
      init: () => null,
      isInstalled: () => true,
      login: (args, host) => void logIn(host, isJsonObject(args) ? Number(args.type) : device),
      pay: (args, host) => void pay(host, isJsonObject(args) ? String(args.prepayId) : ''),
    },
  },
]

async function logIn(host: SandboxHost, type: number): Promise<void> {
  if (type === device) {
    const result = JSON.stringify({ device_id: deviceId(), model: 'Sandbox' })
    return tell(host, { option: 0, type, state: 'success', result })
  }
  const result = await host.ask({
    title: `${names[type]}登录`,
    text: '澄悦星港 申请获取你的昵称和头像',
    choices: [
      { label: '同意', value: 'first-fan' },
      { label: '换一个账号', value: 'second-fan' },
      { label: '取消', value: null },
    ],
    otherwise: 'first-fan',
  })
  return tell(host, { option: 0, type, ...(result ? { state: 'success', result } : { state: 'cancel' }) })
}

async function pay(host: SandboxHost, prepayId: string): Promise<void> {
  const state = await host.ask({
    title: '微信支付',
    text: '向 澄悦星港 付款',
    choices: [
      { label: '确认付款', value: 'success' },
      { label: '取消', value: 'cancel' },
    ],
    otherwise: 'success',
  })
  if (state !== 'success') return tell(host, { option: 1, state })
  const body = new URLSearchParams({ prepay_id: prepayId })
  const payments = `${window.xinggang?.settings?.apiHost}/wechat/payments`
  const isPaid = await fetch(payments, { method: 'POST', body }).then(
    () => true,
    () => false,
  )
  return tell(host, { option: 1, state: isPaid ? 'success' : 'failed' })
}

/** After the call itself was answered, as on a phone. */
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

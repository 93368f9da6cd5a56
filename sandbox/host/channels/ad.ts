import type { Channel, SandboxHost } from '../SandboxHost.ts'

const ready = new WeakSet<SandboxHost>()

/** Rewarded ads: a short film that may be closed before its end. */
export const ad: readonly Channel[] = [
  {
    name: 'com.vendra.ad/main',
    methods: {
      initialize: () => true,
      loadRewardAd: (_args, host) => {
        const connected = host.network.value !== 'none'
        if (connected) ready.add(host)
        tell(host, ...(connected ? ['onStart', 'onRewardVideoAdLoad', 'onRewardVideoCached'] : ['onError']))
        return connected
      },
      showRewardAd: (_args, host) => {
        if (!ready.delete(host)) return false
        void show(host)
        return true
      },
    },
  },
]

async function show(host: SandboxHost): Promise<void> {
  tell(host, 'onStart', 'onAdShow')
  const watched = await host.ask({
    title: '广告',
    text: '看完即可获得奖励',
    choices: [{ label: '关闭', value: false }],
    countdown: { seconds: 8, value: true },
    otherwise: true,
    fullScreen: true,
  })
  if (watched) {
    tell(host, 'onVideoComplete', 'onRewardVerify')
    await host.ask({
      title: '已获得奖励',
      choices: [{ label: '关闭', value: null }],
      otherwise: null,
      fullScreen: true,
    })
  } else tell(host, 'onSkippedVideo')
  tell(host, 'onAdClose')
}

/** After the call itself was answered, as on a phone. */
function tell(host: SandboxHost, ...names: string[]): void {
  setTimeout(() => {
    for (const name of names) host.emit('com.vendra.ad/callback', { name })
  })
}

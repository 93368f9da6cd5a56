import type { Channel, SandboxHost } from '../SandboxHost.ts'

const ready = new WeakSet<SandboxHost>()

/** Rewarded ads: a short film that may be closed before its end. */
export const ad: readonly Channel[] = [
  {
    name: 'com.vendra.ad/main',
    methods: {
      initialize: () => true,
      loadRewardAd: async (_args, host) => {
        const connected = host.network.value !== 'none'
        if (connected) ready.add(host)
        await tell(host, 'onStart')
        await tell(host, ...(connected ? ['onRewardVideoAdLoad', 'onRewardVideoCached'] : ['onError']))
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
  await tell(host, 'onStart', 'onAdShow')
  const watched = await host.ask({
    title: '广告',
    text: '看完即可获得奖励',
    choices: [{ label: '关闭', value: false }],
    countdown: { seconds: 8, value: true },
    otherwise: true,
    fullScreen: true,
  })
  if (watched) {
    await tell(host, 'onVideoComplete', 'onRewardVerify')
    await host.ask({
      title: '已获得奖励',
      choices: [{ label: '关闭', value: null }],
      otherwise: null,
      fullScreen: true,
    })
  } else await tell(host, 'onSkippedVideo')
  await tell(host, 'onAdClose')
}

async function tell(host: SandboxHost, ...names: string[]): Promise<void> {
  await new Promise((done) => setTimeout(done))
  for (const name of names) host.emit('com.vendra.ad/callback', { name })
}

import type { Channel, SandboxHost } from '../SandboxHost.ts'
import { type LaunchAds, launchAdSection } from './launchAds.ts'

const channel = 'com.vendra.prism/method'
const adsKey = 'launch ads'

/** The remote configuration, with the address of the sample files. */
export function sections(media: string, ads: LaunchAds): Record<string, string> {
  return {
    lumaroo_qq_group: JSON.stringify({ qq_number: '688000111' }),
    splash_cloud_config: launchAdSection(media, ads),
  }
}

export const chosenAds = (host: SandboxHost) => (host.recall(adsKey) ?? 'any') as LaunchAds

export function chooseAds(host: SandboxHost, ads: LaunchAds): void {
  host.remember(adsKey, ads)
  if (host.platform === 'android') void load(host)
}

const load = (host: SandboxHost) => void host.call(channel, 'onDataCallback', '')

/** Android's kit loads the configuration by itself. */
export const prism: readonly Channel[] = [
  {
    name: channel,
    methods: {
      initPrism: (_, host) => load(host),
      updateData1: (_, host) => load(host),
      getData: (args, host) => {
        const media = `http://localhost:${location.port}/~sandbox/media/`
        return sections(media, chosenAds(host))[(args as { section: string }).section] ?? null
      },
      // iOS sends all of this to the configuration's server.
      prismInfo: (_, host) => ({
        lan: 'zh',
        country_abb: 'CN',
        osversion: '16.4',
        mcc: '460',
        ads: chosenAds(host),
      }),
    },
  },
]

import type { Channel } from '../SandboxHost.ts'

export const sections: Record<string, string> = {
  lumaroo_qq_group: JSON.stringify({ qq_number: '688000111' }),
}

/** The remote configuration, which Android's kit loads by itself. */
export const prism: readonly Channel[] = [
  {
    name: 'com.vendra.prism/method',
    methods: {
      initPrism: (_, host) => void host.call('com.vendra.prism/method', 'onDataCallback', ''),
      updateData1: (_, host) => void host.call('com.vendra.prism/method', 'onDataCallback', ''),
      getData: (args) => sections[(args as { section: string }).section] ?? null,
      prismInfo: () => ({ lan: 'zh', country_abb: 'CN', osversion: '15.4', mcc: '460' }),
    },
  },
]

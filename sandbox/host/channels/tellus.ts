import type { Channel } from '../SandboxHost.ts'

/** Usage rows and install channels. */
export const tellus: readonly Channel[] = [
  { name: 'com.vendra.tellus/method', methods: { reportData: () => null, reportActive: () => null } },
  {
    name: 'com.vendra.quillfern.tellus/method',
    methods: {
      init: () => null,
      handleAuthorize: () => null,
      saveOpenId: () => null,
      saveUUID: () => null,
      getRealChannelId: () => '10010000',
      getCurrentChannelId: () => '10010000',
    },
  },
]

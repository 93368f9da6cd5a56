import { isJsonObject } from '#platform'
import type { Channel, SandboxHost } from '../SandboxHost.ts'

const places = ['', '桌面', '锁屏', '桌面和锁屏']

/** The app's own bridge, and the small device kits. */
export const native: readonly Channel[] = [
  {
    name: 'com.vendra.common.native_call',
    methods: {
      shareVideo: (args, host) => host.take(pathIn(args)),
      saveAlbum: (args, host) => host.take(pathIn(args)),
      shareExt: (args, host) => {
        const [platform, what] = args as [string, unknown]
        return share(host, platform, what)
      },
      setWallpaper: (args, host) => host.show(pathIn(args), `壁纸已设为${places[(args as number[])[1]]}`),
      systemPushInit: () => null,
      getIMEI: () => '860000000000011',
      getOaid: () => 'sandbox-oaid',
      getAndroidId: () => 'sandbox-android-id',
    },
  },
  {
    name: 'com.vendra.quillfern/nativehelper',
    methods: {
      Share: (args, host) => share(host, isJsonObject(args) ? String(args.platform) : '', args),
    },
  },
  {
    name: 'com.vendra.tools/method',
    methods: {
      getScreenRealSize: () => {
        // On a wide window the phone is the app's column.
        const { clientWidth, clientHeight } = document.getElementById('root') ?? document.documentElement
        return [clientWidth, clientHeight].map((length) => Math.round(length * devicePixelRatio))
      },
    },
  },
  {
    name: 'cos_plugin',
    methods: {
      'TencentCos.uploadFile': async (args, host) => {
        const { cosPath, localPath } = args as { cosPath: string; localPath: string }
        await host.upload(localPath, cosPath)
        return host.platform === 'ios' ? 'onSuccess' : { cosPath }
      },
    },
  },
]

const pathIn = (args: unknown) => (args as [string])[0]

async function share(host: SandboxHost, platform: string, what: unknown): Promise<boolean> {
  const name = platform.endsWith('QQ') ? 'QQ' : '微信'
  const sent = await host.ask({
    title: `分享到${name}`,
    choices: [
      { label: '发送', value: true },
      { label: '取消', value: false },
    ],
    otherwise: true,
  })
  const uri = isJsonObject(what) ? String(what.image_uri ?? '') : ''
  return sent && host.take(uri.replace(/^file:\/\//, ''))
}

import { expect, test, vi } from 'vitest'
import { host, startHost } from '#sandbox/testing.ts'
import { ReportHelper } from '#tellus'
import { SetWallpaper, SetWallpaperType } from './SetWallpaper.ts'

test.each([
  ['android', 23, 'a', 'Desktop'],
  ['android', 24, 'a', 'DesktopAndLock'],
  ['android', 28, '10010001', 'Desktop'],
  ['ios', 0, 'a', 'None'],
] as const)('%s %i on channel %s sets %s', async (platform, sdkLevel, channel, cap) => {
  const device = await startHost('android').deviceInformation()
  startHost(platform).deviceInformation = async () => ({ ...device, sdkLevel }) as typeof device
  vi.spyOn(ReportHelper, 'getCurrentChannelId').mockResolvedValue(channel)
  SetWallpaper.setWallpaperCap = null
  SetWallpaper.init()
  await expect.poll(() => SetWallpaper.setWallpaperCap).toBe(cap)
})

test('tells the host where the wallpaper goes', async () => {
  startHost('android')
  await SetWallpaper.set('/tmp/sea.webp', SetWallpaperType.Lock)
  await SetWallpaper.set('/tmp/sea.webp', SetWallpaperType.DesktopAndBoth)
  expect(host.calls('com.vendra.common.native_call', 'setWallpaper').map(({ args }) => args)).toEqual([
    ['/tmp/sea.webp', 2],
    ['/tmp/sea.webp', 3],
  ])
})

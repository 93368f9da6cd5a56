/** Which ads of the launch page the remote configuration delivers; they show from the next start on. */
export const launchAds = { any: 'Any ad', image: 'Image ad', video: 'Video ad', none: 'No ad' } as const
export type LaunchAds = keyof typeof launchAds

/** The configuration's section, with the address of the sample files. */
export function launchAdSection(media: string, chosen: LaunchAds): string {
  const ad = (id: number, contentType: number, file: string, more: object) => ({
    id,
    version: 1,
    probability: 1,
    contentType,
    jumpType: 1,
    contentResourceUrl: media + file,
    contentResourceUrl1: media + file,
    contentResourceUrl2: media + file,
    autoCloseTime: 3000,
    // Who chose one wants to see it.
    maxShowCounts: chosen === 'any' ? 2 : null,
    ...more,
  })
  const image = ad(1, 1, 'ad-toys.webp', { jumpURL: '/lottery/main' })
  const cover = `${media}motang-call.webp`
  const video = ad(2, 2, 'motang-call.mp4', {
    jumpURL: '/alarm_clock/main',
    autoCloseTime: 5000,
    extraUrl: cover,
  })
  const delivered = { any: [image, video], image: [image], video: [video], none: [] }[chosen]
  return JSON.stringify({
    SplashCloudConfig: JSON.stringify(delivered),
    switch: chosen === 'none' ? '0' : '1',
  })
}

import type { SplashConfig } from '#business/bean/splash/SplashConfig.ts'
import { SplashLocalSettings } from './SplashLocalSettings.ts'

/** The weight of an ad that names none; the others weigh whole numbers. */
const leastWeight = 0.1

/** Draws one of the ads that may be shown now, by their weights. A single ad needs none. */
export async function chooseSplash(ads: readonly SplashConfig[]): Promise<SplashConfig | null> {
  const valid: SplashConfig[] = []
  for (const ad of ads) if (await isValid(ad)) valid.push(ad)
  if (ads.length === 1) return valid[0] ?? null

  const weightOf = ({ probability }: SplashConfig) => Math.max(0, probability ?? leastWeight)
  let drawn = Math.random() * valid.reduce((sum, ad) => sum + weightOf(ad), 0)
  for (const ad of valid) {
    drawn -= weightOf(ad)
    if (drawn < 0) return ad
  }
  return null
}

async function isValid({ id, maxShowCounts, expirationDate }: SplashConfig): Promise<boolean> {
  const shown = await SplashLocalSettings.readLocalPrefCount(id)
  if (maxShowCounts !== null && shown >= maxShowCounts) return false
  const times = expirationDate?.split(',').map((time) => (/^-?\d+$/.test(time) ? Number(time) : Number.NaN))
  // What is no pair of times closes nothing.
  if (times?.length !== 2 || times.some((time) => Number.isNaN(new Date(time).getTime()))) return true
  return times[0]! <= Date.now() && Date.now() < times[1]!
}

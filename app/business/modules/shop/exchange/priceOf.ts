import type { EnergyExchangeRate } from '#business/bean/shop/EnergyExchangeRate.ts'

/** In coins. Reckoned in hundredths, or three times 0.1 would be more than 0.3. */
export function priceOf({ fromAmount }: EnergyExchangeRate, count: number): number {
  return (Math.round((fromAmount ?? 0) * 100) * count) / 100
}

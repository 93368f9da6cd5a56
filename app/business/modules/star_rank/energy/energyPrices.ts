/** More points at once cost less. */
const rates = [
  { from: 50_000, rate: 0.69 },
  { from: 10_000, rate: 0.79 },
  { from: 2000, rate: 0.89 },
]

/** What so many points cost. */
export function scoreToEnergy(points: number | null): number {
  const rate = rates.find(({ from }) => (points ?? 0) >= from)?.rate ?? 1
  return rounded((points ?? 0) * rate)
}

/** How many points so much energy brings. A rate begins above what its first points cost at the one before. */
export function energyToScore(energy: number): number {
  if (energy <= 1780) return energy
  return rounded(energy / (energy <= 8900 ? 0.89 : energy <= 39_500 ? 0.79 : 0.69))
}

const rounded = (value: number) => Math.sign(value) * Math.round(Math.abs(value))

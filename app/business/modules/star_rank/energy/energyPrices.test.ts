/*
 * Checks both conversions around the points where one rate gives way to the next, where rounding
 * shows.
 */
import { expect, test } from 'vitest'
import { energyToScore, scoreToEnergy } from './energyPrices.ts'

// 2050 points cost 2050 × 0.89 = 1824.5, which rounds up to 1825.
test.each([
  [null, 0],
  [-5, -5],
  [1999, 1999],
  [2000, 1780],
  [2050, 1825],
  [9999, 8899],
  [10_000, 7900],
  [49_999, 39_499],
  [50_000, 34_500],
  [99_999, 68_999],
])('%o points cost %i', (points, energy) => {
  expect(scoreToEnergy(points)).toBe(energy)
})

test.each([
  [0, 0],
  [1780, 1780],
  [1781, 2001],
  [1999, 2246],
  [8900, 10_000],
  [8901, 11_267],
  [39_500, 50_000],
  [39_501, 57_248],
])('%i energy brings %i points', (energy, points) => {
  expect(energyToScore(energy)).toBe(points)
})

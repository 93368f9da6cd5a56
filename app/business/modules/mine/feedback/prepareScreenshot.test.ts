import { expect, test } from 'vitest'
import { screenshotSize } from './prepareScreenshot.ts'

test.each([
  [600, 1200, 600, 1200],
  [1080, 1920, 720, 1280],
  [3000, 4000, 960, 1280],
  [800, 1000, 1024, 1280],
  [4000, 3000, 720, 540],
  [2000, 2000, 720, 720],
])('a picture of %i × %i is sent as %i × %i', (width, height, newWidth, newHeight) => {
  expect(screenshotSize({ width, height })).toEqual({ width: newWidth, height: newHeight })
})

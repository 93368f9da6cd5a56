import { expect, test } from 'vitest'
import { KToast } from './KToast.ts'

test('a toast leaves the fields free that it may speak of', () => {
  const fields = [300, 410].map((bottom) => {
    const field = document.createElement('textarea')
    field.style.cssText = `position: fixed; inset: auto 0 ${bottom}px; width: 100%; height: 100px`
    document.body.append(field)
    return field
  })
  KToast.show('写点什么')
  const toast = document.querySelector<HTMLElement>('[role=status]')!
  expect(toast.offsetTop).toBeGreaterThan(0)
  expect(toast.offsetTop + toast.offsetHeight).toBeLessThan(fields[1].offsetTop)
  for (const field of fields) field.remove()
})

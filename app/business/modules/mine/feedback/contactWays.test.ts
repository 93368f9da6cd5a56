import { expect, test } from 'vitest'
import { contactWays } from './contactWays.ts'

test.each([
  ['QQ', ['0', '12345'], ['12a', '１２']],
  [
    '邮箱',
    ['a@b.cn', 'a@b,cn', '港湾@mail.example.com'],
    // A rule that goes through all ways to part the last one's labels doesn't end within the test's time.
    ['a@example', 'first.last@b.cn', 'a@b.', `a@${'b'.repeat(50)}!`],
  ],
  ['手机号', ['13800000000'], ['12800000000', '1380000000', '138000000000']],
])('%s takes what can be answered, and refuses the rest', (label, good, bad) => {
  const { rule } = contactWays.find((way) => way.label === label)!
  expect(good.filter((text) => !rule.test(text))).toEqual([])
  expect(bad.filter((text) => rule.test(text))).toEqual([])
})

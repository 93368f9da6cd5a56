import { expect, test } from 'vitest'
import { clausesOf } from './clausesOf.ts'

test.each([
  [['解锁成功']],
  [['地址提交后不可修改，', '确认提交吗？']],
  [['图片保存失败', '\n', '请打开照片权限']],
  [['“要去看海吗？”', '澜澜问……']],
  [['？！', '\n', '\n', '，']],
  [[]],
])('%j', (clauses) => {
  expect(clausesOf(clauses.join(''))).toEqual(clauses)
})

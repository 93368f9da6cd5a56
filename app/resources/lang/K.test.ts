/*
 * Checks what K answers before a language is set and for names it lacks.
 */
import { expect, test } from 'vitest'
import { K, Language } from './K.ts'

test('gives empty texts until a language is set, then the texts as stored', () => {
  K.setNormalLanguage(null)
  expect([K.appName, K._str('no_such_key')]).toEqual(['', ''])

  K.setNormalLanguage(Language.cn_zh)
  expect([K.appName, K.common_save, K._str('chat_modify_nick_ok')]).toEqual(['澄悦星港', '保存', '保存'])
  // Names match by case, and inherited ones don't count.
  expect([K._str('appname'), K._str('toString')]).toEqual([null, null])
})

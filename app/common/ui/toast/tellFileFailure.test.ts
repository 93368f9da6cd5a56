import { expect, test } from 'vitest'
import { localFiles } from '#platform'
import { K } from '#resources/lang/K.ts'
import { fillPhone } from '#sandbox/fillPhone.ts'
import { told } from '#sandbox/told.ts'
import { tellFileFailure } from './tellFileFailure.ts'

test('blames the phone only while it takes no files', async () => {
  const clear = await fillPhone()
  await tellFileFailure('保存失败')
  await told(K.storage_full_tip)

  await clear()
  await tellFileFailure('保存失败')
  await told('保存失败')
  expect(await localFiles.list(await localFiles.directory('temporary'))).toEqual([])
})

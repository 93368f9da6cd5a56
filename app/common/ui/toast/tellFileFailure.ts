import { localFiles } from '#platform'
import { K } from '#resources/lang/K.ts'
import { KToast } from './KToast.ts'

/** After a failure of what also needs a file: says `text`, or that the phone takes no files, where that is why. */
export async function tellFileFailure(text: string | null): Promise<void> {
  KToast.show(text === null || (await takesFiles()) ? text : K.storage_full_tip)
}

/** A few bytes find room where no picture does. */
const size = 1_000_000

async function takesFiles(): Promise<boolean> {
  try {
    const path = `${await localFiles.directory('temporary')}/${crypto.randomUUID()}`
    await localFiles.write(path, new Uint8Array(size))
    await localFiles.remove(path)
    return true
  } catch {
    return false
  }
}

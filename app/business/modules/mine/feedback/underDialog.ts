import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { FutureUtil } from '#system/utils/FutureUtil.ts'

/** Lets nothing else be done meanwhile, and stays long enough to be read. */
export async function underDialog<T>(text: string, work: () => Promise<T>): Promise<T> {
  const loading = new LoadingWidget({ text })
  loading.show()
  try {
    return await work()
  } finally {
    await FutureUtil.wait(300)
    loading.close()
  }
}

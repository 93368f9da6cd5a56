import type { OpenPage } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'

/** For a path whose page is still to come: one that names itself and leads back. */
export const plainPage = (title: string) => async (): Promise<{ open: OpenPage }> => {
  const { PlainPage } = await import('./PlainPage.tsx')
  return {
    open() {
      ScreenUtil.setSystemUIOverlayStyle('light')
      return PlainPage({ title })
    },
  }
}

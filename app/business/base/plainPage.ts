import { type OpenPage, rootNavigator } from '#platform'

/** For a path whose page is still to come: one that names itself and leads back. */
export const plainPage = (title: string) => async (): Promise<{ open: OpenPage }> => {
  const { PlainPage } = await import('./PlainPage.tsx')
  return {
    open() {
      rootNavigator.setStatusBarStyle('light')
      return PlainPage({ title })
    },
  }
}

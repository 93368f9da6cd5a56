import { rootNavigator } from '#platform'

const load = () => import('./MainPage.tsx')

/** Gets the main page's script ready while the launch page is shown. */
export const prepareMainPage = () => void load().catch(() => {})

/** The main page takes the place of everything that is open. */
export async function openMainPage(): Promise<void> {
  const { open } = await load()
  rootNavigator.push((life) => open({}, life), { clear: true })
}

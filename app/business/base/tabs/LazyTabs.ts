import type { ReactNode } from 'react'
import { ChangeNotifier, type Life } from '#platform'

/** The life of a tab's content is covered with the page around it, and while another tab is chosen. */
export type OpenTab = (life: Life) => ReactNode

interface Tab {
  readonly life: Life
  content: ReactNode
}

/** What stands behind a row of tabs; `TabPanes` shows it. Each content is made when it is first shown, and then stays. */
export class LazyTabs extends ChangeNotifier {
  currentTab: number
  readonly tabs: readonly Tab[]
  readonly #openTabs: readonly OpenTab[]

  constructor(openTabs: readonly OpenTab[], life: Life, currentTab = 0) {
    super()
    this.currentTab = currentTab
    this.#openTabs = openTabs
    this.tabs = openTabs.map(() => ({ life: life.part(), content: null }))
  }

  show(index: number): void {
    this.currentTab = index
    for (const [at, { life }] of this.tabs.entries()) life.setCovered(at !== index)
    const tab = this.tabs[index]
    if (tab) tab.content ??= this.#openTabs[index]?.(tab.life) ?? null
    this.notifyListeners()
  }
}

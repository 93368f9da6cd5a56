import { LifeContext, useNotifier } from '#platform'
import type { LazyTabs } from './LazyTabs.ts'
import styles from './TabPanes.module.css'

/** The contents of tabs, the chosen one in view; they fill the positioned box that they stand in. */
export function TabPanes({ tabs }: { tabs: LazyTabs }) {
  useNotifier(tabs)
  return tabs.tabs.map((tab, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
    <div key={index} className={styles.pane} inert={index !== tabs.currentTab}>
      <LifeContext value={tab.life}>{tab.content}</LifeContext>
    </div>
  ))
}

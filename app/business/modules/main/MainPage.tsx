/*
 * Puts the main page together: three lazily opened tabs above a bottom bar, with the guide drawn
 * over them. `open` prepares the screen and the app models first, then starts a `MainPageModel`
 * that lives as long as the page, and last takes a queued link if there is one. The view redraws
 * from the model, and taps on the bar go back to it through `onTap`.
 */
import { TabPanes } from '#business/base/tabs/TabPanes.tsx'
import { startAppModels } from '#business/model/appModels.ts'
import { TopicMessageModel } from '#business/model/community/TopicMessageModel.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { MainBottomMenuBar } from '#common/ui/bottom_bar/MainBottomMenuBar.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { type OpenPage, useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { openCustomTab } from '../custom_page/CustomTabPageV1.tsx'
import { BottomTabBarGuide } from '../guide/BottomTabBarGuide.tsx'
import { GuideManager } from '../guide/GuideManager.ts'
import { openHomeTab } from '../home_page/HomeTablePage.tsx'
import { DiscoveryMainPage } from './DiscoveryMainPage.tsx'
import styles from './MainPage.module.css'
import { MainPageModel } from './MainPageModel.ts'

export const open: OpenPage = (_params, life) => {
  ScreenUtil.init()
  startAppModels()
  // The openers, the `icons` and the `titles` share one index: 0 is discover, 1 home, 2 custom.
  // Move one and the others must move too, as must the numbers in `MainPageModel`.
  const model = life.own(new MainPageModel([DiscoveryMainPage.open, openHomeTab, openCustomTab], life))
  model.start()
  const queued = RouteManager.instance.popDelayUrl()
  if (queued !== null) {
    const timer = setTimeout(() => RouteManager.instance.jumpByUrl(queued, { replace: false }), 300)
    // A page that ends within the 300 ms cancels the jump, so the link cannot open over whatever
    // came next.
    life.onEnd(() => clearTimeout(timer))
  }
  return <MainPage model={model} />
}

const icons = [
  (selected: boolean) => <DiscoverIcon selected={selected} />,
  () => <Picture name="main_page_bottom_bar_home_ic" width={50} />,
  () => <Picture name="main_page_bottom_bar_custom_ic" width={50} />,
]

export function MainPage({ model }: { model: MainPageModel }) {
  // Called for the subscription alone; without it `model.currentTab` would change and the bar
  // would not follow.
  useNotifier(model)
  return (
    <div className={styles.page}>
      <TabPanes tabs={model} />
      <div className={styles.bar}>
        <MainBottomMenuBar
          index={model.currentTab}
          height={55}
          animationDuration={300}
          itemsBuilder={icons}
          titles={[K.discover, K.xinggang, K.starCustom]}
          onTap={(index) => model.onTap(index)}
        />
      </div>
      {GuideManager.getInstance().getGuide(BottomTabBarGuide).build()}
    </div>
  )
}

function DiscoverIcon({ selected }: { selected: boolean }) {
  // The icon listens for unread messages by itself, as `MainPageModel` does not notify about them.
  const isUnread = useNotifier(useProvided(TopicMessageModel), (messages) => messages.isUnread)
  return (
    <div className={styles.discover}>
      <Picture name="main_page_bottom_bar_discover_ic" width={50} />
      {isUnread && <i className={selected ? styles.bigDot : styles.dot} />}
    </div>
  )
}

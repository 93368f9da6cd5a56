/*
 * Shows the discover tab as two parts, the square and the videos, under a row of labels, with a
 * message button beside them. Opening it marks where post reports come from, then makes one
 * `LazyTabs` that the labels steer and the panes draw from. A part that another page asks for
 * waits in `askedPart`: it is taken once on opening, and later when `askedPart` notifies or the
 * tab is uncovered.
 */
import { BaseTabPageState } from '#business/base/tabs/BaseTabPageState.ts'
import { LazyTabs } from '#business/base/tabs/LazyTabs.ts'
import { TabPanes } from '#business/base/tabs/TabPanes.tsx'
import { TopicMessageModel } from '#business/model/community/TopicMessageModel.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { askedPart, DiscoverPart, MainPageTableDef } from '#business/route/mainPageTable.ts'
import { MsgCountWidget } from '#common/ui/avatar/MsgCountWidget.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { type Life, useNotifier, useProvided } from '#platform'
import { TopicMainPage } from '../community/center/TopicMainPage.tsx'
import { DiscoverPage } from '../discover/video_tab/DiscoverPage.tsx'
import styles from './DiscoveryMainPage.module.css'

/**
 * The order must match the openers handed to `LazyTabs`, as a label's index goes straight to
 * `parts.show`.
 */
const labels = ['广场', '视频']

/** The discover tab: what fans say to each other, and the stars' videos. */
export class DiscoveryMainPage {
  static open(life: Life) {
    life.own(new BaseTabPageState(MainPageTableDef.discoverPage)).start()
    setReporterSource()
    // The fields are shared and may have been overwritten meanwhile, so they are set again on each
    // uncovering.
    life.onUncover(setReporterSource)

    const parts = life.own(new LazyTabs([TopicMainPage.open, DiscoverPage.open], life))
    parts.show(askedPart.take() ?? DiscoverPart.square)
    const showAsked = () => {
      // While the tab is covered the request stays untaken in `askedPart`, and the run on
      // uncovering picks it up.
      const part = life.covered ? null : askedPart.take()
      // Compared with null and not by truth, since 0 is a valid tab index.
      if (part !== null) parts.show(part)
    }
    life.onUncover(showAsked)
    life.onEnd(askedPart.addListener(showAsked))
    return <Parts parts={parts} />
  }
}

/** The square's rows tell where the fan reads it. Other lists of posts write there too. */
function setReporterSource(): void {
  PostListReporter.source_from = 2
  PostListReporter.feed_from = 1
}

function Parts({ parts }: { parts: LazyTabs }) {
  const { currentTab } = useNotifier(parts)
  return (
    <div className={styles.page}>
      <header className={styles.bar}>
        <div role="tablist" className={styles.labels}>
          {labels.map((label, index) => (
            <button
              key={label}
              type="button"
              role="tab"
              aria-selected={index === currentTab}
              onClick={() => parts.show(index)}
            >
              {label}
            </button>
          ))}
        </div>
        <Messages />
      </header>
      <div className={styles.parts}>
        <TabPanes tabs={parts} />
      </div>
    </div>
  )
}

function Messages() {
  // Favours and comments share one badge: 2 unread favours and 3 unread comments show 5.
  const unread = useNotifier(
    useProvided(TopicMessageModel),
    ({ unreadFavourCount, unReadCommentCount }) => unreadFavourCount + unReadCommentCount,
  )
  const open = () => {
    HomePageRouteHelper.toMineMsgPage()
    PostListReporter.reportAll(12)
  }
  return (
    <button type="button" className={styles.messages} aria-label="消息" onClick={open}>
      <span>
        <Picture name="icon_message" width={24} />
        <MsgCountWidget unreadCount={unread} offset={[-6, -3]} height={12} />
      </span>
    </button>
  )
}

import { AnswerFailure } from '#business/base/answer/AnswerFailure.tsx'
import { BaseTabPageState } from '#business/base/tabs/BaseTabPageState.ts'
import { TopicHotModel } from '#business/model/community/TopicHotModel.ts'
import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { HomeTablePageState } from '#business/model/home_page/HomeTablePageState.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { ScrollListener } from '#common/ui/list/ScrollListener.tsx'
import type { ScrollType } from '#common/ui/list/ScrollType.ts'
import { DragRefreshWidget } from '#common/ui/refresh/DragRefreshWidget.tsx'
import { LoadRet } from '#common/ui/refresh/LoadRet.ts'
import { Login, type LoginListener, LoginState, LoginType } from '#login'
import {
  type ConnectionKind,
  connection,
  type Life,
  ScrollController,
  serviceLocator,
  useNotifier,
  useProvided,
} from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { afterLongAbsence } from '#system/utils/afterLongAbsence.ts'
import { ChatNotifyUtil } from '../chat/notify/ChatNotifyUtil.ts'
import { BottomTabBarGuide } from '../guide/BottomTabBarGuide.tsx'
import { GuideManager } from '../guide/GuideManager.ts'
import { WelfareGetGuide } from '../guide/WelfareGetGuide.tsx'
import { HomePageBottomPanelV1 } from './bottom_panel/HomePageBottomPanelV1.tsx'
import styles from './HomeTablePage.module.css'
import { HomePageTopV1 } from './top_panel/HomePageTopV1.tsx'

const welfareGuide = GuideManager.getInstance().getGuide(WelfareGetGuide)
const bottomGuide = GuideManager.getInstance().getGuide(BottomTabBarGuide)

/** Everything is loaded anew whenever the fan comes back to the tab; what is shown stays until then. */
export function openHomeTab(life: Life) {
  const list = new ScrollController()
  const onPageShown = () => {
    void ReportHolder.homePage().showHomePage()
    void load()
    bottomGuide.setAnchorScrollController(list)
  }
  life.own(new BaseTabPageState(1, { onPageShown })).start()
  loadAfterLogin(life)
  loadWithNetwork(life)
  const user = serviceLocator.get(UserModel)
  afterLongAbsence(life, () => {
    void load()
    user.tryRefreshMyBalance()
  })
  life.onUncover(user.loadMissing)
  serviceLocator.get(AudioPlayer).endWith(life)
  life.onEnd(() => bottomGuide.release(list))
  onPageShown()
  void welfareGuide.show({ source: 1 })
  ChatNotifyUtil.observe(life)
  return <HomeTablePage list={list} />
}

async function load(): Promise<boolean> {
  const success = await serviceLocator.get(HomeTablePageState).refreshData()
  // What loads by itself only when the app starts may have failed then.
  serviceLocator.get(UserModel).loadMissing()
  const hot = serviceLocator.get(TopicHotModel)
  if (success && hot.hotTopicList.length === 0) void hot.loadCenterData()
  return success
}

/** Another fan has other tasks and free boxes. And a login repeats only one of the requests that waited for it. */
function loadAfterLogin(life: Life): void {
  let fan: number | null = null
  const onLogin: LoginListener = (type, state) => {
    if (state !== LoginState.success) return
    // A server that refuses everything forces the phone's own login again and again.
    const isRepeated = type === LoginType.device && LoginHelper.uid === fan
    fan = LoginHelper.uid
    if (!isRepeated) void load()
  }
  life.onEnd(LoginHelper.registerListener(onLogin))
}

/** A tab that began without a network fills as soon as there is one, and so does one whose fan has logged out. */
function loadWithNetwork(life: Life): void {
  const onChange = (kind: ConnectionKind) => {
    const isEmpty = !Login.isLogined || serviceLocator.get(HomePageModel).data === null
    if (kind !== 'none' && isEmpty) void load()
  }
  life.onEnd(connection.onChange(onChange))
}

async function onRefresh(): Promise<LoadRet> {
  const success = await load()
  const { failure, data } = serviceLocator.get(HomePageModel)
  if (failure && data !== null) tellFailure(failure)
  return new LoadRet({ success })
}

/** There is no more to load, only other tabs to find. */
async function onLoadMore(): Promise<LoadRet> {
  ReportHolder.homePage().setNormalAction('21')
  bottomGuide.onScrollMaxBottom()
  return new LoadRet()
}

function onScroll(scroll: ScrollType): void {
  if (scroll.isStartScroll('up')) ReportHolder.homePage().setNormalAction('20')
}

function HomeTablePage({ list }: { list: ScrollController }) {
  const home = useProvided(HomePageModel)
  const isMissing = useNotifier(home, (answer) => answer.isMissing)
  return (
    <div className={styles.page}>
      <ScrollListener scrollCallback={onScroll}>
        <DragRefreshWidget
          scrollController={list}
          refreshCallback={onRefresh}
          loadMoreCallback={onLoadMore}
          addStatusHeight
          isFooterUseBackground
          isComplete
          slivers={
            <div className={styles.content}>
              <div className={styles.top}>
                <HomePageTopV1 />
                {/* Above a tab without banners it has no room. */}
                {!isMissing && welfareGuide.build()}
              </div>
              {isMissing ? (
                <AnswerFailure answer={home} retry={() => void load()} />
              ) : (
                <HomePageBottomPanelV1 />
              )}
            </div>
          }
        />
      </ScrollListener>
      <StatusBar list={list} />
    </div>
  )
}

/** Where the head's wash has become white. */
const washEnd = 330

/** Nothing shows below the phone's signs but the page's own colour at that place. */
function StatusBar({ list }: { list: ScrollController }) {
  const scrolled = useNotifier(list, ({ offset }) => Math.min(Math.max(offset, 0), washEnd))
  return (
    <div className={styles.bar} hidden={scrolled === 0}>
      <div className={styles.wash} style={{ transform: `translateY(${-scrolled}px)` }} />
    </div>
  )
}

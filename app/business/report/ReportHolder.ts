/*
 * Looks up usage reporters in the service locator by their class, at each access and not when this
 * class loads. Some entries are functions that must be called, the others are getters that are
 * read like fields. Sharing an instance matters for reporters with state: what init() stores in
 * one is read by the rows that follow, so a reporter built separately would not know it.
 */
import { serviceLocator } from '#platform'
import { ChatContactPageReport } from './chat/ChatContactPageReport.ts'
import { ChatMsgPageReport } from './chat/ChatMsgPageReport.ts'
import { TopicCertReport } from './community/TopicCertReport.ts'
import { TopicMessageReport } from './community/TopicMessageReport.ts'
import { TopicMineEditReport } from './community/TopicMineEditReport.ts'
import { TopicReceivedCommentReport } from './community/TopicReceivedCommentReport.ts'
import { TopicReceivedFavourReport } from './community/TopicReceivedFavourReport.ts'
import { CustomPageReport } from './custom_page/CustomPageReport.ts'
import { HomePageReport } from './home_page/HomePageReport.ts'
import { GoodsAddressReport } from './mall/GoodsAddressReport.ts'
import { GoodsDetailReport } from './mall/GoodsDetailReport.ts'
import { GoodsOrderReport } from './mall/GoodsOrderReport.ts'
import { GoodsSelectReport } from './mall/GoodsSelectReport.ts'
import { TaskDoubleRewardReport } from './task/TaskDoubleRewardReport.ts'
import { TaskPageReport } from './task/TaskPageReport.ts'
import { WallpaperDetailReport } from './wallpaper/WallpaperDetailReport.ts'
import { WallpaperMainReport } from './wallpaper/WallpaperMainReport.ts'

/** The one reporter of each page. It keeps what the page told it until a page tells it anew. */
export class ReportHolder {
  /**
   * Called with parentheses, as in homePage().clickTask(). HomePageReport subscribes to
   * "user_info" in its constructor, so building another one elsewhere would add a second listener.
   */
  static homePage = () => serviceLocator.get(HomePageReport)
  static taskPage = () => serviceLocator.get(TaskPageReport)
  static taskDoubleReward = () => serviceLocator.get(TaskDoubleRewardReport)
  static chatContactPage = () => serviceLocator.get(ChatContactPageReport)
  /**
   * Whoever opens the chat calls init() on this instance and the page then reports through it:
   * after init(2, id), the rows for showing, replying, sending and closing all carry source 2.
   */
  static chatMsgPage = () => serviceLocator.get(ChatMsgPageReport)
  static wallpaperMain = () => serviceLocator.get(WallpaperMainReport)
  static wallpaperDetail = () => serviceLocator.get(WallpaperDetailReport)

  /**
   * Read without parentheses. CustomPageReport holds no state of its own.
   */
  static get customPageReport(): CustomPageReport {
    return serviceLocator.get(CustomPageReport)
  }

  static get goodsDetailReport(): GoodsDetailReport {
    return serviceLocator.get(GoodsDetailReport)
  }

  static get goodsSelectReport(): GoodsSelectReport {
    return serviceLocator.get(GoodsSelectReport)
  }

  static get goodsOrderReport(): GoodsOrderReport {
    return serviceLocator.get(GoodsOrderReport)
  }

  static get goodsAddressReport(): GoodsAddressReport {
    return serviceLocator.get(GoodsAddressReport)
  }

  /**
   * Needs init() before the first setAction(), or the row's source is null. After init(2),
   * setAction(1) reports an opening that a comment or a reply asked for.
   */
  static get topicCertReport(): TopicCertReport {
    return serviceLocator.get(TopicCertReport)
  }

  /**
   * The reporters from here on are built by actionReport(), each with its own table, and keep
   * nothing between calls.
   */
  static get topicMessageReport(): TopicMessageReport {
    return serviceLocator.get(TopicMessageReport)
  }

  static get topicReceivedCommentReport(): TopicReceivedCommentReport {
    return serviceLocator.get(TopicReceivedCommentReport)
  }

  static get topicReceivedFavourReport(): TopicReceivedFavourReport {
    return serviceLocator.get(TopicReceivedFavourReport)
  }

  static get topicMineEditReport(): TopicMineEditReport {
    return serviceLocator.get(TopicMineEditReport)
  }
}

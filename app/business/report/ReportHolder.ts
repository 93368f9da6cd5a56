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
  static homePage = () => shared(HomePageReport)
  static taskPage = () => shared(TaskPageReport)
  static taskDoubleReward = () => shared(TaskDoubleRewardReport)
  static chatContactPage = () => shared(ChatContactPageReport)
  static chatMsgPage = () => shared(ChatMsgPageReport)
  static wallpaperMain = () => shared(WallpaperMainReport)
  static wallpaperDetail = () => shared(WallpaperDetailReport)

  static get customPageReport(): CustomPageReport {
    return shared(CustomPageReport)
  }

  static get goodsDetailReport(): GoodsDetailReport {
    return shared(GoodsDetailReport)
  }

  static get goodsSelectReport(): GoodsSelectReport {
    return shared(GoodsSelectReport)
  }

  static get goodsOrderReport(): GoodsOrderReport {
    return shared(GoodsOrderReport)
  }

  static get goodsAddressReport(): GoodsAddressReport {
    return shared(GoodsAddressReport)
  }

  static get topicCertReport(): TopicCertReport {
    return shared(TopicCertReport)
  }

  static get topicMessageReport(): TopicMessageReport {
    return shared(TopicMessageReport)
  }

  static get topicReceivedCommentReport(): TopicReceivedCommentReport {
    return shared(TopicReceivedCommentReport)
  }

  static get topicReceivedFavourReport(): TopicReceivedFavourReport {
    return shared(TopicReceivedFavourReport)
  }

  static get topicMineEditReport(): TopicMineEditReport {
    return shared(TopicMineEditReport)
  }
}

function shared<T>(Reporter: new () => T): T {
  if (!serviceLocator.isRegistered(Reporter)) {
    serviceLocator.registerLazySingleton(Reporter, () => new Reporter())
  }
  return serviceLocator.get(Reporter)
}

import { alarmClockRoutes } from '#business/modules/alarm_clock/routes.ts'
import { callershowRoutes } from '#business/modules/callershow/routes.ts'
import { chatRoutes } from '#business/modules/chat/routes.ts'
import { communityRoutes } from '#business/modules/community/routes.ts'
import { discoverRoutes } from '#business/modules/discover/routes.ts'
import { lotteryRoutes } from '#business/modules/lottery/routes.ts'
import { mainRoutes } from '#business/modules/main/routes.ts'
import { mallRoutes } from '#business/modules/mall/routes.ts'
import { mineRoutes } from '#business/modules/mine/routes.ts'
import { shopRoutes } from '#business/modules/shop/routes.ts'
import { splashRoutes } from '#business/modules/splash/routes.ts'
import { starInfoRoutes } from '#business/modules/star_info/routes.ts'
import { starRankRoutes } from '#business/modules/star_rank/routes.ts'
import { taskRoutes } from '#business/modules/task/routes.ts'
import { videoRoutes } from '#business/modules/video/routes.ts'
import { wallpaperRoutes } from '#business/modules/wallpaper/routes.ts'
import { webpageRoutes } from '#business/modules/webpage/routes.ts'
import type { AppRoute } from '#common/route/RoutePath.ts'

/** Every page that a path opens; each feature lists its own. */
export const appRoutes: AppRoute[] = [
  ...splashRoutes,
  ...mainRoutes,
  ...discoverRoutes,
  ...videoRoutes,
  ...wallpaperRoutes,
  ...communityRoutes,
  ...starInfoRoutes,
  ...callershowRoutes,
  ...webpageRoutes,
  ...alarmClockRoutes,
  ...chatRoutes,
  ...shopRoutes,
  ...lotteryRoutes,
  ...starRankRoutes,
  ...taskRoutes,
  ...mineRoutes,
  ...mallRoutes,
]

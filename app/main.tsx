/*
 * Decides at load how the page begins: inside a frame it only logs an error, without a host it
 * shows NoHost, and with one it starts the app. There the services start at once, while openApp
 * waits for the next turn, prepares the routes and draws MyApp. The feature modules follow one
 * frame after the services, and the root's width is kept up to date in a style property.
 */
import './standIns.ts'
import './common/ui/tokens.css'
import './column.css'
import { type ReactNode, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { AdHelper } from '#business/ad/AdHelper.ts'
import { LoginDialog } from '#business/modules/login/LoginDialog.tsx'
import { SplashController } from '#business/modules/splash/SplashController.ts'
import { PrismHelper } from '#business/prism/PrismHelper.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { NativeCallManager } from '#common/native_call/NativeCallManager.ts'
import { GlobalRouteObserver } from '#common/route/GlobalRouteObserver.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { SetWallpaper } from '#common/set_wallpaper/SetWallpaper.ts'
import { SystemPushManager } from '#common/system_push/SystemPushManager.ts'
import {
  display,
  hasHost,
  hostPort,
  mendPictures,
  NoHost,
  rootNavigator,
  serviceLocator,
  showFieldsAboveKeyboard,
  takeSystemBack,
} from '#platform'
import { K, Language } from '#resources/lang/K.ts'
import { settings } from '#settings'
import { CrashReporter } from '#system/utils/CrashReporter.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import { ReportHelper } from '#tellus'
import { initModules } from './initModules.ts'
import { MyApp } from './MyApp.tsx'
import { appRoutes } from './routes.ts'

/** Starts everything in this order and waits for nothing; what listens comes before what speaks. */
function startUp(): void {
  void PrismHelper.init()
  void SplashController.instance.initialize()
  K.setNormalLanguage(Language.cn_zh)
  ReportHelper.init()
  ReportHelper.reportActive()
  LoginHelper.openLoginDialog = LoginDialog.show
  LoginHelper.init()
  // The assertion leans on hasHost(), which is checked before startUp runs.
  window.xinggang!.logOut = LoginHelper.logout
  void AdHelper.init()
  NativeCallManager.getInstance().initialize()
  SetWallpaper.init()
  CrashReporter.init(settings.crashReporter)
  void serviceLocator.get(SystemPushManager).init()
  showFieldsAboveKeyboard()
  mendPictures()
  if (hostPort().platform === 'ios') void display.allowOrientations('portrait-primary')
  // The launch page comes first.
  void FutureUtil.oneFrame().then(initModules)
}

/** Gives the pages their paths, and the fan the first of them. */
async function openApp(): Promise<void> {
  rootNavigator.observe(GlobalRouteObserver.instance)
  takeSystemBack(rootNavigator)
  RouteManager.instance.initialize(appRoutes)
  // The jump waits for this, and MyApp is drawn only after the jump.
  await RouteManager.instance.prepare('/')
  RouteManager.instance.jump('/')
  show(<MyApp />)
}

/** Styles can't divide a length by a length. */
function tellStylesTheWidth(): void {
  const root = document.getElementById('root')!
  // One element is observed, so the first entry is all there is. The width goes out without a
  // unit: 375 px becomes "375", a plain number that calc can divide by.
  const tell = ([{ contentRect }]: ResizeObserverEntry[]) =>
    root.style.setProperty('--column', String(contentRect.width))
  // An observer also reports once right after it begins, so the property is set without any
  // resize.
  new ResizeObserver(tell).observe(root)
}

function show(view: ReactNode): void {
  // A container takes one root; the branches below lead here at most once per load.
  createRoot(document.getElementById('root')!).render(<StrictMode>{view}</StrictMode>)
}

if (window.top !== window) {
  console.error('The app starts in no frame: the page around it could reach the phone')
} else if (hasHost()) {
  CrashReporter.guard()
  // On the next turn, when everything has started; a service that can't start keeps no fan out.
  setTimeout(openApp)
  // If this throws, the timer above is already set and openApp still runs.
  startUp()
  tellStylesTheWidth()
  ScreenUtil.follow(document.getElementById('root')!)
} else {
  show(<NoHost />)
}

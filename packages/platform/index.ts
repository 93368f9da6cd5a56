// What a phone's toolkit gives, made from web standards. The app imports all of it from '#platform'.

// Models, and how views read them.

export { ChangeNotifier } from './state/ChangeNotifier.ts'
export { changed, useRecord } from './state/changed.ts'
export { Provide, provideValue, useProvided } from './state/provided.tsx'
export { type ClassOf, serviceLocator } from './state/ServiceLocator.ts'
export { useNotifier } from './state/useNotifier.ts'
export { LifeContext } from './state/useWatched.ts'

// Records of the servers.

export * from './record/record.ts'

// Pages, dialogs and sheets.

export * from './navigator/contract.ts'
export { Life } from './navigator/Life.ts'
export { NavigatorView } from './navigator/NavigatorView.tsx'
export { PageNavigator, rootNavigator } from './navigator/PageNavigator.ts'
export { takeSystemBack } from './navigator/takeSystemBack.ts'
export { useStatusBarStyle } from './navigator/useStatusBarStyle.ts'

// Lists that refresh and load more.

export { PullState, type RefreshMode } from './refresh/PullState.ts'
export { RefreshController } from './refresh/RefreshController.ts'
export type { LoadMode } from './refresh/RefreshEngine.ts'
export { type RefreshFooter, type RefreshHeader, RefreshList } from './refresh/RefreshList.tsx'
export { ScrollController } from './refresh/ScrollController.ts'
export { useFollow } from './refresh/useFollow.ts'
export { keepTouches } from './touch/keepTouches.ts'

// Animations that code steers.

export { AnimationController } from './animation/AnimationController.ts'
export { type Curve, curves } from './animation/curves.ts'

// The phone and its services.

export { Sound } from './audio/Sound.ts'
export * from './host/backButton.ts'
export * from './host/clipboard.ts'
export * from './host/connection.ts'
export * from './host/display.ts'
export * from './host/HostPort.ts'
export * from './host/imagePicker.ts'
export * from './host/insets.ts'
export * from './host/keyboard.ts'
export * from './host/lifecycle.ts'
export * from './host/links.ts'
export { NoHost } from './host/NoHost.tsx'
export * from './host/sharing.ts'
export * from './host/wakeLock.ts'
export * from './host/webViews.ts'
export { type TransportOptions, transport } from './net/transport.ts'
export * from './pictures/jpegOf.ts'
export { mendPictures } from './pictures/mendPictures.ts'
export { pngOf } from './pictures/pngOf.ts'

// Videos.

export * from './video/contract.ts'
export { videos } from './video/videos.ts'

// What outlives the app.

export * from './files/database.ts'
export * from './files/fileNames.ts'
export * from './files/localFiles.ts'
export * from './files/protectedStorage.ts'
export * from './preferences/Preferences.ts'

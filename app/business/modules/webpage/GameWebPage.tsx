import { BackButton } from '#common/ui/page/BackButton.tsx'
import { type OpenPage, useNotifier, useStatusBarStyle } from '#platform'
import styles from './GameWebPage.module.css'
import { openBridged } from './view/openBridged.ts'
import { WebLayers } from './view/WebLayers.tsx'
import type { WebViewPageModel } from './view/WebViewPageModel.ts'
import { gameNativePageListener } from './webpagelistener/gameNativePageListener.ts'

export const open: OpenPage<{ url: string }> = ({ url }, life, page) => {
  const model = life.own(openBridged(url, gameNativePageListener(), page))
  return <GameWebPage model={model} />
}

/** A web game over the whole screen. It brings its own way back, but only once it is there. */
function GameWebPage({ model }: { model: WebViewPageModel }) {
  const isShown = useNotifier(model, ({ state }) => state === 'shown')
  useStatusBarStyle(isShown ? 'light' : 'dark')
  return (
    <div className={styles.page}>
      <WebLayers model={model} />
      {!isShown && (
        <div className={styles.back}>
          <BackButton />
        </div>
      )}
    </div>
  )
}

import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import type { OpenPage } from '#platform'
import { openBridged } from './view/openBridged.ts'
import { WebLayers } from './view/WebLayers.tsx'
import { activityPageListener } from './webpagelistener/activityPageListener.ts'
import { WebPageListener } from './webpagelistener/WebPageListener.ts'

/** A page of a campaign. Opened by a link, which can name any page, it gets no answer from the app. */
export const open: OpenPage = ({ url, title, listener }, life, page) => {
  const bridge = listener === null ? activityPageListener() : listener
  const model = life.own(
    openBridged(typeof url === 'string' ? url : '', bridge instanceof WebPageListener ? bridge : null, page),
  )
  return (
    <BasePageWithTitleBarContainer title={typeof title === 'string' ? title : ''}>
      <WebLayers model={model} />
    </BasePageWithTitleBarContainer>
  )
}

/*
 * Opens the component gallery as a page of its own, without the app's services or routes: it
 * readies language, font and platform helpers, then draws the navigator with GalleryPage pushed
 * onto it.
 */
import './common/ui/tokens.css'
import './column.css'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { GalleryPage } from '#common/ui/gallery/GalleryPage.tsx'
import { SourceHanSansFont } from '#common/ui/text/SourceHanSansFont.ts'
import { NavigatorView, rootNavigator, showFieldsAboveKeyboard, takeSystemBack } from '#platform'
import { K, Language } from '#resources/lang/K.ts'

K.setNormalLanguage(Language.cn_zh)
void SourceHanSansFont.init()
showFieldsAboveKeyboard()
takeSystemBack(rootNavigator)
rootNavigator.push(() => <GalleryPage />)
createRoot(document.getElementById('root')!).render(
  <StrictMode>
    <NavigatorView navigator={rootNavigator} />
  </StrictMode>,
)

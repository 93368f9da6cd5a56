/*
 * Starts the gallery as an application of its own: it sets the language and pushes the page on
 * `rootNavigator` before React first draws that navigator.
 */
import '../tokens.css'
import '../../../column.css'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { NavigatorView, rootNavigator } from '#platform'
import { K, Language } from '#resources/lang/K.ts'
import { SourceHanSansFont } from '../text/SourceHanSansFont.ts'
import { GalleryPage } from './GalleryPage.tsx'

K.setNormalLanguage(Language.cn_zh)
// Nothing waits for the font, so the first drawing goes ahead without it.
void SourceHanSansFont.init()
rootNavigator.push(() => <GalleryPage />)
createRoot(document.getElementById('root')!).render(
  <StrictMode>
    <NavigatorView navigator={rootNavigator} />
  </StrictMode>,
)

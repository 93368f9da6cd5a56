import '../tokens.css'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { K, Language } from '#resources/lang/K.ts'
import { SourceHanSansFont } from '../text/SourceHanSansFont.ts'
import { GalleryPage } from './GalleryPage.tsx'

K.setNormalLanguage(Language.cn_zh)
void SourceHanSansFont.init()
createRoot(document.getElementById('root')!).render(
  <StrictMode>
    <GalleryPage />
  </StrictMode>,
)

import '../tokens.css'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { K, Language } from '#resources/lang/K.ts'
import { GalleryPage } from './GalleryPage.tsx'

K.setNormalLanguage(Language.cn_zh)
createRoot(document.getElementById('root')!).render(
  <StrictMode>
    <GalleryPage />
  </StrictMode>,
)

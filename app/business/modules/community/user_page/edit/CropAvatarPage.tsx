import { useState } from 'react'
import Cropper from 'react-easy-crop'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type Area, type EntryHandle, type OpenPage, useStatusBarStyle } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import styles from './CropAvatarPage.module.css'

/** Closes with the chosen part of `picture`, in its own pixels. */
export const open: OpenPage<{ picture: Blob }, Area> = ({ picture }, life, page) => {
  const address = URL.createObjectURL(picture)
  life.onEnd(() => URL.revokeObjectURL(address))
  return <CropAvatarPage address={address} page={page} />
}

function CropAvatarPage({ address, page }: { address: string; page: EntryHandle<Area> }) {
  useStatusBarStyle('light')
  const [crop, setCrop] = useState({ x: 0, y: 0 })
  const [zoom, setZoom] = useState(1)
  const [fullZoom, setFullZoom] = useState(1)
  const [area, setArea] = useState<Area | null>(null)
  const side = ScreenUtil.width - 48

  /** At first the whole shorter side lies in the circle, and no zoom leaves a gap in it. */
  const fit = ({ width, height }: { width: number; height: number }) => {
    const full = side / Math.min(width, height)
    setFullZoom(full)
    setZoom(full)
  }
  const refuse = () => {
    KToast.show('提交头像失败')
    page.close()
  }
  return (
    <div className={styles.page}>
      <Cropper
        image={address}
        crop={crop}
        zoom={zoom}
        minZoom={fullZoom}
        maxZoom={fullZoom * 4}
        aspect={1}
        cropShape="round"
        cropSize={{ width: side, height: side }}
        showGrid={false}
        style={{ cropAreaStyle: { border: '2px solid #fff', color: '#1b1450a6' } }}
        mediaProps={{ onError: refuse }}
        onCropChange={setCrop}
        onZoomChange={setZoom}
        onMediaLoaded={fit}
        onCropComplete={(_share, pixels) => setArea(pixels)}
      />
      <h1 className={styles.title}>裁剪头像</h1>
      <footer className={styles.foot}>
        <button type="button" onClick={() => page.close()}>
          取消
        </button>
        <MainButton width="100%" disabled={area === null} onClick={() => area && page.close(area)}>
          确定
        </MainButton>
      </footer>
    </div>
  )
}

/*
 * Shows the buttons and the switch side by side for the gallery, each with sample values. Taps on
 * the enabled buttons raise a toast that names what was tapped, so a dead handler is noticed at
 * once. The switch alone keeps state, which is why it has a component of its own.
 */
import { useState } from 'react'
import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { mediaUrl } from '../gallery/mediaUrl.ts'
import { Picture } from '../Picture.tsx'
import { Spinner } from '../Spinner.tsx'
import { KToast } from '../toast/KToast.ts'
import { CircularImageButtonBigClick } from './CircularImageButtonBigClick.tsx'
import { CustomButton } from './CustomButton.tsx'
import { CustomSwitchWidget } from './CustomSwitchWidget.tsx'
import { ImageButton } from './ImageButton.tsx'
import { MainButton } from './MainButton.tsx'
import { SimpleImageButton } from './SimpleImageButton.tsx'

/**
 * Takes the text first and hands back the tap handler, so `say('返回')` in the markup shows nothing
 * until the tap.
 */
const say = (text: string) => () => KToast.show(text)

/**
 * A component, because `gallery` is built when the module loads and a hook cannot be called there.
 * `CustomSwitchWidget` keeps no state: a tap calls `changed(false)`, `setInUse` stores it, and the
 * new `value` moves the knob. At width 45 the knob's way is 45 - 33 = 12px.
 */
function Switch() {
  const [inUse, setInUse] = useState(true)
  return (
    <Card style={{ justifyContent: 'space-between' }}>
      放灯的夜晚
      <CustomSwitchWidget width={45} height={18} value={inUse} changed={setInUse} />
    </Card>
  )
}

/**
 * These elements are made once, at module load, and shared by whoever renders the sections;
 * anything that changes must live inside a component, as in `Switch`.
 */
export const gallery: GallerySection[] = [
  {
    title: '按钮',
    content: (
      <Card style={{ justifyContent: 'center', gap: 20 }}>
        <MainButton onClick={say('船要开了')}>去看看</MainButton>
        <MainButton disabled>已售罄</MainButton>
        <span style={{ flexBasis: '100%', marginTop: -20 }} />
        <CircularImageButtonBigClick
          image="black_back_ic"
          size={44}
          imageSize={24}
          label="返回"
          onTap={say('返回')}
        />
        <CustomButton width={56} height={56} radius="50%" label="澜澜" onClick={say('澜澜')}>
          <img src={mediaUrl('lanlan-avatar')} alt="" width={56} height={56} />
        </CustomButton>
        <CustomButton width={64} height={28} radius={14} onClick={say('已复制')}>
          <span
            style={{
              display: 'grid',
              placeItems: 'center',
              width: '100%',
              height: '100%',
              background: 'var(--tint-violet)',
              color: 'var(--accent)',
              font: 'var(--text-label)',
            }}
          >
            复制
          </span>
        </CustomButton>
        <SimpleImageButton image="heart_select" size={40} label="喜欢" onPressed={say('谢谢你的喜欢')} />
        <ImageButton label="澜澜私信" onTap={say('澜澜私信')}>
          <Picture name="home_page_chat_btn" width={50} />
        </ImageButton>
        <Spinner />
      </Card>
    ),
  },
  { title: '开关', content: <Switch /> },
]

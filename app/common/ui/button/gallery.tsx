import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Picture } from '../Picture.tsx'
import { Spinner } from '../Spinner.tsx'
import { KToast } from '../toast/KToast.ts'
import { CircularImageButtonBigClick } from './CircularImageButtonBigClick.tsx'
import { CustomButton } from './CustomButton.tsx'
import { MainButton } from './MainButton.tsx'
import { SimpleImageButton } from './SimpleImageButton.tsx'

const say = (text: string) => () => KToast.show(text)

export const buttons: GallerySection[] = [
  {
    title: '按钮',
    content: (
      <Card style={{ justifyContent: 'center', gap: 20 }}>
        <MainButton onClick={say('船要开了')}>去看看</MainButton>
        <MainButton disabled>已售罄</MainButton>
        <span style={{ flexBasis: '100%' }} />
        <CircularImageButtonBigClick
          image="black_back_ic"
          size={44}
          imageSize={24}
          label="返回"
          onTap={say('返回')}
        />
        <CustomButton width={56} height={56} radius="50%" label="澜澜" onClick={say('澜澜')}>
          <img src="/~sandbox/media/lanlan-avatar.webp" alt="" width={56} height={56} />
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
              fontSize: 12,
            }}
          >
            复制
          </span>
        </CustomButton>
        <SimpleImageButton
          image="icon_unselect"
          pressedImage="heart_select"
          size={40}
          label="喜欢"
          onPressed={say('谢谢你的喜欢')}
        />
        <Spinner />
      </Card>
    ),
  },
  {
    title: '轻提示',
    content: (
      <Card>
        {[
          { text: '已保存到相册', options: {} },
          { text: '每次最多兑换99999奥', options: { inverseColor: true } },
          {
            text: '当前处于2G/3G/4G网络，请注意流量消耗',
            options: { gravity: 'bottom', duration: 'long' } as const,
          },
        ].map(({ text, options }) => (
          <button
            key={text}
            type="button"
            style={{ display: 'flex', gap: 8, color: 'var(--accent)' }}
            onClick={() => KToast.show(text, options)}
          >
            <Picture name="icon_message" width={20} />
            {text}
          </button>
        ))}
      </Card>
    ),
  },
]

import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { GradientText } from './GradientText.tsx'
import { StrokeAndGradientText } from './StrokeAndGradientText.tsx'
import { type TextStyle, UIFontConfig } from './UIFontConfig.ts'

const named = Object.entries(UIFontConfig).filter((entry): entry is [string, TextStyle] => {
  return typeof entry[1] === 'object'
})
const isLight = ({ color }: TextStyle) => color === '#fff'

const list = (styles: typeof named, background: string, note: string) => (
  <Card style={{ display: 'grid', gap: 8, background }}>
    {styles.map(([name, style]) => (
      <div key={name} style={{ display: 'flex', justifyContent: 'space-between', alignItems: 'baseline' }}>
        <span style={style}>灯塔亮着</span>
        <small style={{ color: note, fontSize: 10 }}>{name}</small>
      </div>
    ))}
  </Card>
)

export const gallery: GallerySection[] = [
  {
    title: '渐变字',
    content: (
      <Card style={{ display: 'grid', justifyItems: 'center' }}>
        <GradientText
          text="欢迎你加入澄悦星港"
          gradient="var(--house-gradient)"
          style={{ fontSize: 20, fontWeight: 700, lineHeight: '28px' }}
        />
        <div
          style={{
            display: 'grid',
            justifyItems: 'center',
            width: '100%',
            padding: 16,
            borderRadius: 14,
            background: 'var(--house-gradient)',
          }}
        >
          {UIFontConfig.homePageAddZestyEnergy('+20澄悦能量')}
          <StrokeAndGradientText
            text="+1280积分"
            gradient="linear-gradient(#ffb3b3, #ff7c7c)"
            strokeWidth={5}
            style={{ color: '#fff', fontSize: 36, fontWeight: 700, lineHeight: '56px' }}
          />
        </div>
      </Card>
    ),
  },
  {
    title: '文字样式',
    content: (
      <div style={{ display: 'grid', gap: 10 }}>
        {list(
          named.filter(([, style]) => !isLight(style)),
          '#fff',
          '#aaa',
        )}
        {list(
          named.filter(([, style]) => isLight(style)),
          'var(--night)',
          '#ffffff80',
        )}
      </div>
    ),
  },
]

import { Card } from '../gallery/Card.tsx'
import { Chip } from '../gallery/Chip.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { KToast } from './KToast.ts'

export const gallery: GallerySection[] = [
  {
    title: '轻提示',
    content: (
      <Card style={{ gap: 10 }}>
        <Chip onClick={() => KToast.show('已保存到相册')}>居中</Chip>
        <Chip onClick={() => KToast.show('港湾今夜起了大雾，灯塔看不清远处的船。'.repeat(8))}>很长</Chip>
        <Chip onClick={() => KToast.show('每次最多兑换99999奥', { inverseColor: true })}>反色</Chip>
        <Chip
          onClick={() =>
            KToast.show('当前处于2G/3G/4G网络，请注意流量消耗', { gravity: 'bottom', duration: 'long' })
          }
        >
          靠下，久一些
        </Chip>
      </Card>
    ),
  },
]

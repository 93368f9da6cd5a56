import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { mediaUrl } from '../gallery/mediaUrl.ts'
import { MsgCountWidget } from './MsgCountWidget.tsx'
import { UserAvatar } from './UserAvatar.tsx'

const faces = [
  { url: mediaUrl('lanlan-avatar'), count: 4 },
  { url: mediaUrl('yanzhou-avatar'), count: 105 },
  { url: mediaUrl('motang-avatar'), count: 0 },
  { url: null, count: 12 },
]

export const gallery: GallerySection[] = [
  {
    title: '头像与未读数',
    content: (
      <Card style={{ gap: 24 }}>
        {faces.map(({ url, count }) => (
          <div key={count} style={{ position: 'relative' }}>
            <UserAvatar url={url} size={51} />
            <MsgCountWidget unreadCount={count} offset={[-7, -4]} height={20} />
          </div>
        ))}
        <UserAvatar url={mediaUrl('nobody')} size={33} placeHolder="home_page_my_ic" />
      </Card>
    ),
  },
]

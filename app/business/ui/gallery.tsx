import { HomeBannerV1 } from '#business/bean/home_page/HomeBannerV1.ts'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { Card } from '#common/ui/gallery/Card.tsx'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { mediaUrl } from '#common/ui/gallery/mediaUrl.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { BalancePill } from './BalancePill.tsx'
import { BannerCover } from './BannerCover.tsx'
import { ContentTitleText, ContentTitleTextNoMore } from './ContentTitleText.tsx'
import { VideoCover } from './video/VideoCover.tsx'
import { WallpaperCard } from './WallpaperCard.tsx'

const samples = [
  { star: 'yanzhou', label: 'NEW', labels: [{ label: '1', label_text: '港湾首映' }] },
  { star: 'youqing', label: 'love_520', labels: [{ label: '4', label_text: '一起看日落吧，好吗' }] },
  { star: 'motang', label: 'new', labels: [{ label: '1', label_text: '限时放灯夜' }] },
  { star: 'maiyu' },
].map(({ star, ...tags }) => VideoItemBean.fromJson({ jpg: mediaUrl(`${star}-video`), ...tags }))

const wallpapers = ['lanlan', 'yanzhou', 'motang'].map((star, at) =>
  WallpaperDetail.fromJson({ cover_thumbnail: mediaUrl(`${star}-wallpaper`), tag: at === 1 ? [] : [0] }),
)

const title = '澜澜的晚安港湾'
const banner = new HomeBannerV1({ title, cover: mediaUrl('banner-harbour') })

const strip = { display: 'flex', gap: 4, margin: '0 -12px', padding: '0 12px', overflow: 'auto hidden' }
const say = (text: string) => () => KToast.show(text)

export const gallery: GallerySection[] = [
  {
    title: '余额',
    content: (
      <div style={{ display: 'grid', gap: 10 }}>
        <Card style={{ gap: 20 }}>
          <BalancePill kind="energy" balance={1280} onTap={say('去补给站')} />
          <BalancePill kind="coin" balance={66.5} />
        </Card>
        <Card style={{ gap: 20, background: 'var(--house-gradient)' }}>
          <BalancePill kind="energy" balance={1280} isSmall />
          <BalancePill kind="coin" balance={66.5} isSmall />
        </Card>
      </div>
    ),
  },
  {
    title: '横幅',
    content: (
      <div style={{ display: 'grid', gridAutoRows: 140, gap: 10 }}>
        <BannerCover banner={banner} radius={15} />
        <BannerCover banner={new HomeBannerV1({ title })} radius={15} />
        <BannerCover banner={null} />
      </div>
    ),
  },
  {
    title: '视频与壁纸',
    content: (
      <div style={{ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 11 }}>
        <ContentTitleText title="星港精选" onClickMore={say('更多精选')} />
        <div style={strip}>
          {[...samples.slice(0, 2), null].map((video) => (
            <VideoCover key={video?.jpg ?? ''} video={video} width={142} height={80} tagScale={0.7} />
          ))}
        </div>
        <ContentTitleTextNoMore title="TA的美照" />
        <div style={strip}>
          {[...wallpapers, null].map((wallpaper) => (
            <WallpaperCard
              key={wallpaper?.coverThumbnail ?? ''}
              wallpaper={wallpaper}
              width={111}
              height={197}
            />
          ))}
        </div>
      </div>
    ),
  },
  {
    title: '视频角标',
    content: (
      <div style={{ display: 'grid', gridTemplateColumns: '1fr 1fr', gap: 10 }}>
        {samples.map((video, at) => (
          <VideoCover key={video.jpg} video={video} height={100} tagScale={at < 2 ? 1 : 0.7} />
        ))}
      </div>
    ),
  },
]

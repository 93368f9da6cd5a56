import { useRef, useState } from 'react'
import {
  copyText,
  imagePicker,
  jpegOf,
  localFiles,
  type PickedImage,
  pngOf,
  rootNavigator,
  type WebView,
  webViews,
} from '#platform'
import { Card } from '../ui/gallery/Card.tsx'
import { Chip } from '../ui/gallery/Chip.tsx'
import type { GallerySection } from '../ui/gallery/GallerySection.ts'
import { mediaUrl } from '../ui/gallery/mediaUrl.ts'
import { LocalPicture } from '../ui/image/LocalPicture.tsx'
import { PageTitle } from '../ui/page/PageTitle.tsx'
import { KToast } from '../ui/toast/KToast.ts'
import { saveToAlbum } from './saveToAlbum.ts'

/** The sandbox's second server, as in the real world. */
const server = `http://localhost:${location.port}`

interface Prepared {
  name: string
  path: string | null
  text: string
}

async function prepare({ name, read }: PickedImage, at: number): Promise<Prepared> {
  const picture = await read()
  let text = '读不出来'
  const size = (own: { width: number; height: number }) => {
    const scale = Math.min(1, 1080 / own.width)
    text = `${own.width} × ${own.height}`
    return { width: Math.round(own.width * scale), height: Math.round(own.height * scale) }
  }
  const jpeg = await jpegOf(picture, { size })
  if (!jpeg) return { name, path: null, text }
  const path = `${await localFiles.directory('temporary')}/gallery/${at}.jpg`
  await localFiles.write(path, jpeg)
  return { name, path, text: `${text}，${Math.round(jpeg.size / 1000)} kB` }
}

function Pictures() {
  const [selected, setSelected] = useState<PickedImage[]>([])
  const [prepared, setPrepared] = useState<Prepared[]>([])
  const pick = async (max: number) => {
    const onTooMany = () => KToast.show(`你最多只能选择${max}张图片`)
    const chosen = await imagePicker.pick({
      max,
      selected: max > 1 ? selected : [],
      camera: max > 1,
      onTooMany,
    })
    if (!chosen) return
    setSelected(chosen)
    setPrepared([])
    for (const [at, image] of chosen.entries()) {
      const next = await prepare(image, at)
      setPrepared((before) => [...before, next])
    }
  }
  return (
    <Card style={{ gap: 10 }}>
      <Chip onClick={() => void pick(9)}>选九张</Chip>
      <Chip onClick={() => void pick(1)}>选一张</Chip>
      <div style={{ display: 'grid', gridTemplateColumns: 'repeat(3, 1fr)', gap: 10, width: '100%' }}>
        {prepared.map(({ name, path, text }) => (
          <figure key={name} style={{ margin: 0, font: 'var(--text-note)', overflowWrap: 'anywhere' }}>
            <div
              style={{
                aspectRatio: 1,
                borderRadius: 8,
                overflow: 'hidden',
                background: 'var(--tint-violet)',
              }}
            >
              {path && (
                <LocalPicture
                  path={path}
                  alt={name}
                  style={{ width: '100%', height: '100%', objectFit: 'cover' }}
                />
              )}
            </div>
            {text}
          </figure>
        ))}
      </div>
    </Card>
  )
}

function Poster() {
  const card = useRef<HTMLDivElement>(null)
  const save = async () => saveToAlbum({ content: await pngOf(card.current!, { ratio: 3 }), ending: '.png' })
  return (
    <Card>
      <div
        ref={card}
        style={{
          width: 150,
          padding: 10,
          borderRadius: 12,
          background: 'var(--tint-violet)',
          textAlign: 'center',
        }}
      >
        <img
          src={`${server}${mediaUrl('maiyu-portrait')}`}
          alt="麦屿"
          width={130}
          height={170}
          style={{ display: 'block', marginBottom: 8, borderRadius: 8, objectFit: 'cover' }}
        />
        麦屿邀请你登船
      </div>
      <div style={{ display: 'grid', gap: 10 }}>
        <Chip onClick={() => void save()}>把卡片存到相册</Chip>
        <Chip onClick={() => void saveToAlbum({ url: `${server}${mediaUrl('maiyu-wallpaper')}` })}>
          把壁纸存到相册
        </Chip>
        <Chip
          onClick={async () =>
            KToast.show((await copyText('GW20001')) ? '邀请码已复制' : '复制失败，请长按选择')
          }
        >
          复制邀请码
        </Chip>
      </div>
    </Card>
  )
}

function WritingPage() {
  const field = (
    <input
      aria-label="评论"
      enterKeyHint="send"
      placeholder="写评论"
      style={{ width: '100%', padding: 10, border: 0, borderRadius: 8, background: 'var(--tint-violet)' }}
    />
  )
  return (
    <PageTitle title="写评论" button={field}>
      <p style={{ padding: 20 }}>键盘打开时，页面不动，只有底部的输入框升起来。</p>
    </PageTitle>
  )
}

/** A game that asks the app for whom it is played, and closes itself. */
function openGame(): void {
  rootNavigator.push((life, page) => {
    const view: WebView = webViews.open(
      `${server}/~sandbox/dev/games/stars.html`,
      {
        onLoadStart() {},
        onProgress: () => view.show(),
        onHttpError: () => KToast.show('服务器出错'),
        onAbort: () => KToast.show('打不开'),
        onMessage(channel, text) {
          if (channel === 'CloseGame') return page.close()
          const team = { code: '200', ret: { starname: '澜澜', hightScore: 120 } }
          if (channel === 'GetTeamInfo') view.call('OnGetTeamInfo', JSON.stringify(team))
          else KToast.show(`${channel} ${text}`)
        },
      },
      { channels: ['GetTeamInfo', 'PostGameResult', 'CloseGame'] },
    )
    life.own(view)
    const place = (box: HTMLElement | null) => {
      if (!box || view.element.parentElement === box) return
      box.append(view.element)
      view.load()
    }
    return <div ref={place} style={{ height: '100%', background: 'var(--tint-violet)' }} />
  })
}

export const gallery: GallerySection[] = [
  { title: '选图', content: <Pictures /> },
  { title: '存图与复制', content: <Poster /> },
  {
    title: '键盘与网页',
    content: (
      <Card>
        <Chip onClick={() => void rootNavigator.push(() => <WritingPage />)}>写评论</Chip>
        <Chip onClick={openGame}>玩一局网页游戏</Chip>
      </Card>
    ),
  },
]

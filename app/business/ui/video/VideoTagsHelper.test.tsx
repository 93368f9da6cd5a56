import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoTagsHelper } from './VideoTagsHelper.tsx'

const now = Math.round(Date.now() / 1000)
const first = { label: '1', label_text: '港湾首映' }

test.each([
  { what: 'nothing', video: {}, badge: null, text: '' },
  {
    what: 'new, in any case of letters, before love',
    video: { label: 'Love NEW' },
    badge: 'icon_new',
    text: '',
  },
  { what: 'love', video: { label: 'love_520' }, badge: 'love_520_tag_ic', text: '' },
  { what: 'another word', video: { label: 'hot' }, badge: null, text: '' },
  {
    what: 'a label without an end',
    video: { labels: [{ ...first, end_at: 0 }] },
    badge: null,
    text: '港湾首映',
  },
  { what: 'a label whose time is over', video: { labels: [{ ...first, end_at: now - 60 }] }, text: '' },
  { what: 'a label whose time is to come', video: { labels: [{ ...first, start_at: now + 60 }] }, text: '' },
  { what: 'a label of no known kind', video: { labels: [{ ...first, label: 'constructor' }] }, text: '' },
  { what: 'only the first label', video: { labels: [{ ...first, label: '2' }, first] }, text: '' },
  {
    what: 'six characters, an emoji being one',
    video: { labels: [{ label: '4', label_text: '放灯夜👨‍👩‍👧‍👦一起看海' }] },
    text: '放灯夜👨‍👩‍👧‍👦一起',
  },
])('shows $what', async ({ video, badge = null, text }) => {
  const { container } = await render(<VideoTagsHelper video={VideoItemBean.fromJson(video)} />)
  expect(container.textContent).toBe(text)
  expect(container.querySelector('img')?.src.match(/(\w+)\.svg/)?.[1] ?? null).toBe(badge)
})

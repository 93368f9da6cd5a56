import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoCover } from './VideoCover.tsx'

test.each([
  { what: 'the moving cover', video: { gif: '/moving.webp', jpg: '/still.webp' }, shown: '/moving.webp' },
  {
    what: 'the still one in place of an empty text',
    video: { gif: '', jpg: '/still.webp' },
    shown: '/still.webp',
  },
  { what: 'the holder alone for a video without a cover', video: {}, shown: undefined },
])('shows $what', async ({ video, shown }) => {
  const { container } = await render(<VideoCover video={VideoItemBean.fromJson(video)} height={80} />)
  const covers = [...container.querySelectorAll('img')].map((image) => image.getAttribute('src'))
  expect(covers.filter((url) => !url?.includes('images/'))).toEqual(shown ? [shown] : [])
})

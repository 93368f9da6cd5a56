import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { HomeBannerV1 } from '#business/bean/home_page/HomeBannerV1.ts'
import { mediaUrl } from '#common/ui/gallery/mediaUrl.ts'
import { BannerCover } from './BannerCover.tsx'

const title = '澜澜的晚安港湾'
const cover = (url: string | null) => <BannerCover banner={new HomeBannerV1({ title, cover: url })} />

test('nothing is written over a picture; its title names it, and stands where there is none', async () => {
  const screen = await render(cover(mediaUrl('lanlan-banner')))
  const picture = screen.getByRole('img', { name: title })
  const words = screen.getByText(title)
  expect(words.elements()).toEqual([])
  await expect.element(picture).toHaveAttribute('data-state', 'shown')
  expect(words.elements()).toEqual([])

  for (const missing of [null, mediaUrl('not-there')]) {
    await screen.rerender(cover(missing))
    await expect.element(words).toBeVisible()
    expect(picture.elements()).toEqual([])
  }
})

/*
 * Checks what `ImageExt` and `NetImageLoaderWithSize` show while a picture loads, once it is there
 * and when there is none. Where only the size matters, the picture is a data URL from a canvas.
 * Failures come from a path without a file, or from an address of `world` whose answer the test
 * switches from an error to a picture.
 */
import { StrictMode } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { mendPictures } from '#platform'
import { host, world } from '#sandbox/testing.ts'
import { ImageExt } from './ImageExt.tsx'
import { NetImageLoaderWithSize } from './NetImageLoaderWithSize.tsx'

const picture = (width: number, height: number) => {
  // A canvas that nothing was drawn on still encodes at its full size, so the picture gets exactly
  // this natural width and height.
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  return canvas.toDataURL()
}

// A null address shows the error view without an image element, whereas a missing file first has
// to fail in loading.
test.each([null, '', '/~sandbox/media/not-there.webp'])(
  'without a picture at %o the error view shows',
  async (url) => {
    const screen = await render(
      <StrictMode>
        <ImageExt url={url} width={60} height={80} placeHolder="loading" errorWidget="failed" />
      </StrictMode>,
    )
    await expect.element(screen.getByText('failed')).toBeVisible()
    // A failed image stays in the page but hidden, so the query has to leave hidden ones out.
    expect(screen.container.querySelector('img:not([hidden])')).toBeNull()
    expect(screen.container.firstElementChild!.getBoundingClientRect()).toMatchObject({
      width: 60,
      height: 80,
    })
  },
)

test('a lost picture takes its place when it comes after all', async () => {
  mendPictures()
  const path = '/pictures/pier.svg'
  const url = `${world.address}${path}`
  await world.fault(path, { status: 503 })
  const screen = await render(
    <>
      <ImageExt url={url} width={60} height={80} alt="码头" errorWidget="failed" />
      <NetImageLoaderWithSize url={url} errorWidget="unknown" builder={() => 'measured'} />
    </>,
  )
  await expect.element(screen.getByText('failed')).toBeVisible()
  await expect.element(screen.getByText('unknown')).toBeVisible()
  const body = '<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20"/>'
  await world.fault(path, { body, type: 'image/svg+xml' })
  // The views get no new props here. The hidden image is asked for again, and its load handler
  // turns "failed" into "arriving".
  await host.cover(async () => {})
  await expect.element(screen.getByRole('img', { name: '码头' })).toBeVisible()
  await expect.element(screen.getByText('measured')).toBeVisible()
  await expect.element(screen.getByText('failed')).not.toBeInTheDocument()
})

test('the placeholder stays until the picture can be drawn', async () => {
  let draw = () => {}
  const decode = vi.spyOn(HTMLImageElement.prototype, 'decode')
  // The promise is resolved by hand through `draw`, which holds the picture between loaded and
  // ready to be drawn for as long as the test needs.
  decode.mockReturnValue(
    new Promise((resolve) => {
      draw = resolve
    }),
  )
  const screen = await render(<ImageExt url={picture(30, 20)} placeHolder="loading" />)
  await vi.waitFor(() => expect(decode).toHaveBeenCalled())
  // Without this wait the check could pass before a placeholder that leaves too early had gone.
  await new Promise((over) => setTimeout(over, 100))
  await expect.element(screen.getByText('loading')).toBeVisible()
  draw()
  await expect.element(screen.getByText('loading')).not.toBeInTheDocument()
  decode.mockRestore()
})

test('the builder learns the size of each picture that the view is given', async () => {
  // Multiplying by `devicePixelRatio` gives the picture's own pixels, so the expected text is the
  // same on every screen: at a ratio of 2, a width of 300 reaches the builder as 150.
  const view = (url: string) => (
    <NetImageLoaderWithSize
      url={url}
      loadingWidget="loading"
      builder={(_, width, height) => `${width * devicePixelRatio} x ${height * devicePixelRatio}`}
    />
  )
  const screen = await render(view(picture(300, 200)))
  await expect.element(screen.getByText('300 x 200')).toBeVisible()
  await screen.rerender(view(picture(40, 90)))
  await expect.element(screen.getByText('40 x 90')).toBeVisible()
  // The view has no `errorWidget`, so the loading view is expected, and the size of the previous
  // picture must not linger.
  await screen.rerender(view('/~sandbox/media/not-there.webp'))
  await expect.element(screen.getByText('loading')).toBeVisible()
})

import { expect, test } from 'vitest'
import { mendPictures, pngOf } from '#platform'
import { host, world } from '#sandbox/testing.ts'

async function colours(picture: Blob, places: readonly [number, number][]) {
  const bitmap = await createImageBitmap(picture)
  const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!
  context.drawImage(bitmap, 0, 0)
  const found = places.map(([x, y]) => [...context.getImageData(x, y, 1, 1).data].slice(0, 3).join())
  return { width: bitmap.width, height: bitmap.height, found }
}

test("draws what is on screen at the asked ratio, with another server's pictures that come late", async () => {
  const red =
    '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><path fill="red" d="M0 0h40v40H0z"/></svg>'
  const letGo = await world.hold('/pictures/red.svg', { body: red, type: 'image/svg+xml' })
  const card = document.createElement('div')
  card.style.cssText = 'width:100px;height:50px;background:#00f'
  card.innerHTML = `<img src="${world.address}/pictures/none.svg" alt="" style="position:absolute">
    <img src="${world.address}/pictures/red.svg" alt="" width="40" height="40" style="display:block">`
  document.body.append(card)

  const drawing = pngOf(card, { ratio: 3 })
  await letGo()
  expect(
    await colours(await drawing, [
      [60, 60],
      [270, 60],
    ]),
  ).toEqual({ width: 300, height: 150, found: ['255,0,0', '0,0,255'] })
  card.remove()
  await expect(pngOf(card)).rejects.toThrow('gone')
})

test('a lost picture that is asked for again keeps nobody waiting', async () => {
  mendPictures()
  const path = '/pictures/lost.svg'
  await world.fault(path, { status: 503 })
  const card = document.createElement('div')
  card.style.cssText = 'width:100px;height:50px;background:#00f'
  card.innerHTML = `<img src="${world.address}${path}" alt="" hidden>`
  document.body.append(card)
  const [image] = card.children as HTMLCollectionOf<HTMLImageElement>
  await new Promise((resolve) => image.addEventListener('error', resolve, { once: true }))
  const before = (await world.requests(path)).length
  await world.hold(path)
  await host.cover(async () => {})
  await expect.poll(() => world.requests(path)).toHaveLength(before + 1)
  expect(await colours(await pngOf(card), [[50, 25]])).toMatchObject({ found: ['0,0,255'] })
  card.remove()
})

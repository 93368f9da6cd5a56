import { pictureUrl } from '#common/ui/Picture.tsx'

/** The drop of energy in one size, drawn once: a browser would draw the vector picture anew in every frame. */
export async function loadSprite(width: number): Promise<HTMLCanvasElement> {
  const image = new Image()
  image.src = pictureUrl('shop_animation_sprite_energy')
  await image.decode()
  const sprite = document.createElement('canvas')
  sprite.width = width * devicePixelRatio
  sprite.height = (sprite.width * image.naturalHeight) / image.naturalWidth
  sprite.getContext('2d')!.drawImage(image, 0, 0, sprite.width, sprite.height)
  return sprite
}

import { useState } from 'react'
import type { PickedImage } from '#platform'
import { album, takePhoto } from '../album.ts'
import type { Picking } from './Looker.ts'

/** The phone's own way to choose pictures. */
export function Album({ picking: { options, answer } }: { picking: Picking }) {
  const { max, selected = [], camera, onTooMany } = options
  const [chosen, setChosen] = useState<readonly PickedImage[]>(selected)

  const choose = (image: PickedImage) => {
    if (chosen.some(({ id }) => id === image.id)) return setChosen(chosen.filter(({ id }) => id !== image.id))
    if (max === 1) return answer([image])
    if (chosen.length >= max) return onTooMany?.()
    setChosen([...chosen, image])
  }
  return (
    <div className="album" role="dialog" aria-label="选择图片">
      <header>
        <button type="button" className="cancel" onClick={() => answer(null)}>
          取消
        </button>
        <h2>选择图片</h2>
        {max > 1 && (
          <button type="button" className="done" onClick={() => answer([...chosen])}>
            完成 {chosen.length}/{max}
          </button>
        )}
      </header>
      <div className="pictures">
        {camera && (
          <button type="button" className="camera" onClick={() => choose(takePhoto())}>
            拍照
          </button>
        )}
        {album.map((image) => {
          const place = chosen.findIndex(({ id }) => id === image.id)
          return (
            <button
              type="button"
              key={image.id}
              aria-label={image.name}
              aria-pressed={place !== -1}
              onClick={() => choose(image)}
            >
              {image.cover ? <img src={`/~sandbox/media/${image.cover}`} alt="" /> : image.name}
              {place !== -1 && <i>{place + 1}</i>}
            </button>
          )
        })}
      </div>
    </div>
  )
}

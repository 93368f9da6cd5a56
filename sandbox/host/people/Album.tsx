import { useEffect, useState } from 'react'
import type { PickedImage } from '#platform'
import { album, takePhoto } from '../album.ts'
import type { Picking } from './Looker.ts'

/** The phone's own way to choose pictures. */
export function Album({ picking: { options, answer } }: { picking: Picking }) {
  const { max, selected = [], camera, onTooMany } = options
  const [chosen, setChosen] = useState<readonly PickedImage[]>(selected)
  const [shots, setShots] = useState(selected.filter(({ id }) => !album.some((image) => image.id === id)))

  const choose = (image: PickedImage) => {
    if (chosen.some(({ id }) => id === image.id)) return setChosen(chosen.filter(({ id }) => id !== image.id))
    if (max === 1) return answer([image])
    if (chosen.length >= max) return onTooMany?.()
    setChosen([...chosen, image])
  }
  const shoot = () => {
    const shot = takePhoto()
    setShots([shot, ...shots])
    choose(shot)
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
          <button type="button" className="camera" onClick={shoot}>
            拍照
          </button>
        )}
        {[...shots, ...album].map((image) => {
          const place = chosen.findIndex(({ id }) => id === image.id)
          return (
            <button
              type="button"
              key={image.id}
              aria-label={image.name}
              aria-pressed={place !== -1}
              onClick={() => choose(image)}
            >
              <Thumbnail image={image} />
              {place !== -1 && <i>{place + 1}</i>}
            </button>
          )
        })}
      </div>
    </div>
  )
}

function Thumbnail({ image }: { image: PickedImage }) {
  const [url, setUrl] = useState('')
  const [isBroken, setBroken] = useState(false)
  useEffect(() => {
    let made = ''
    let isShown = true
    void image.read().then((content) => {
      if (!isShown) return
      made = URL.createObjectURL(content)
      setUrl(made)
    })
    return () => {
      isShown = false
      URL.revokeObjectURL(made)
    }
  }, [image])
  if (isBroken) return image.name
  return url && <img src={url} alt="" onError={() => setBroken(true)} />
}

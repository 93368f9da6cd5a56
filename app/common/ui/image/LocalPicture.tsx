import { type CSSProperties, useEffect, useState } from 'react'
import { localFiles } from '#platform'

interface Props {
  /** A picture among the app's own files. */
  path: string
  alt?: string
  className?: string
  style?: CSSProperties
}

/** Shows nothing until the picture is there, or when there is none. */
export function LocalPicture({ path, alt = '', className, style }: Props) {
  const [url, setUrl] = useState<string | null>(null)
  useEffect(() => {
    let isShown = true
    const reading = localFiles.url(path).catch(() => null)
    void reading.then((found) => isShown && setUrl(found))
    return () => {
      isShown = false
      void reading.then((found) => found && URL.revokeObjectURL(found))
    }
  }, [path])
  return url && <img src={url} alt={alt} className={className} style={style} draggable={false} />
}

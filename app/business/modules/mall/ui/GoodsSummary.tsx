import type { CSSProperties, ReactNode } from 'react'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import styles from './GoodsSummary.module.css'

interface Props {
  image: string | null
  name: string | null
  nameStyle: CSSProperties
  /** Stands below the name, down to the picture's foot. */
  children: ReactNode
}

/** Goods beside their picture. */
export function GoodsSummary({ image, name, nameStyle, children }: Props) {
  return (
    <div className={styles.goods}>
      <ImageExt url={image} width={100} height={100} radius="var(--radius-thumb)" loadingDefaultSize={70} />
      <div className={styles.description}>
        <h2 style={nameStyle}>{name}</h2>
        {children}
      </div>
    </div>
  )
}

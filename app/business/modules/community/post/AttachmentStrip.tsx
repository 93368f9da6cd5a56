import { useState } from 'react'
import type { AttachmentItemBean } from '#business/bean/community/AttachmentItemBean.ts'
import { Attachment } from './Attachment.tsx'
import styles from './AttachmentStrip.module.css'

interface Props {
  files: readonly AttachmentItemBean[]
  height?: number
  radius?: number
  onOpen: (index: number) => void
}

const tile = 140
const gap = 6
/** More don't fit on a phone; the others come once the fan looks for them. */
const seen = 4

/** Pictures and videos side by side. They run on to the screen's edge, however far the text beside them is inset. */
export function AttachmentStrip({ files, onOpen, ...look }: Props) {
  const [isComplete, setComplete] = useState(files.length <= seen)
  const drawn = isComplete ? files : files.slice(0, seen)
  const width = files.length * (tile + gap) - gap
  return (
    <div className={styles.strip} onScroll={() => setComplete(true)}>
      <div className={styles.tiles} style={{ width, gap }}>
        {drawn.map((file, index) => (
          <Attachment key={file.id} file={file} width={tile} {...look} onClick={() => onOpen(index)} />
        ))}
      </div>
    </div>
  )
}

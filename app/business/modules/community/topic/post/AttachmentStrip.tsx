import type { AttachmentItemBean } from '#business/bean/community/AttachmentItemBean.ts'
import { Attachment } from './Attachment.tsx'
import styles from './AttachmentStrip.module.css'

interface Props {
  files: readonly AttachmentItemBean[]
  height?: number
  radius?: number
  onOpen: (index: number) => void
}

/** Pictures and videos side by side. They run on to the screen's edge, however far the text beside them is inset. */
export function AttachmentStrip({ files, onOpen, ...look }: Props) {
  return (
    <div className={styles.strip}>
      {files.map((file, index) => (
        <Attachment key={file.id} file={file} {...look} onClick={() => onOpen(index)} />
      ))}
    </div>
  )
}

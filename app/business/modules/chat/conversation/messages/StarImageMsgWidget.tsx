import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { LoadingHolder } from '#common/ui/holder/LoadingHolder.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { NetImageLoaderWithSize } from '#common/ui/image/NetImageLoaderWithSize.tsx'
import { ChatRoute } from '../../ChatRoute.ts'
import { ReplyButton } from './ReplyButton.tsx'
import styles from './row.module.css'

interface Props {
  imageUrl: string | null
  heroTag: string
  avatar: string | null
  onReply: (() => void) | null
}

/** The longer side of every picture. */
const side = 124

export function StarImageMsgWidget({ imageUrl, heroTag, avatar, onReply }: Props) {
  return (
    <div className={styles.row}>
      <UserAvatar url={avatar} size={50} />
      <div className={styles.image}>
        <NetImageLoaderWithSize
          url={imageUrl ?? ''}
          loadingWidget={LoadingHolder.makeDefault({ width: side, height: side })}
          builder={(url, width, height) => {
            const scale = Math.max(width, height) / side
            return (
              <button
                type="button"
                id={heroTag}
                aria-label="看大图"
                onClick={() => ChatRoute.showImagePreview(heroTag, url)}
              >
                <ImageExt
                  url={url}
                  width={Math.floor(width / scale)}
                  height={Math.floor(height / scale)}
                  radius={4}
                />
              </button>
            )
          }}
        />
      </div>
      {onReply && <ReplyButton onTap={onReply} />}
    </div>
  )
}

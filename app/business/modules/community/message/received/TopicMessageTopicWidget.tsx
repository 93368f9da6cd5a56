import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { TopicFonts } from '../../TopicFonts.ts'
import { OfficialBadge } from '../../ui/OfficialBadge.tsx'
import styles from './TopicMessageTopicWidget.module.css'

interface Props {
  message: MsgCommentBean
  /** Stands inside the grey box of a thread. */
  isComment?: boolean
}

/** The post that a message is about, in a few words. */
export function TopicMessageTopicWidget({ message: { post }, isComment = false }: Props) {
  const file = post?.files[0]
  const standIn = <Picture name="img_duredora_default_ic" width={66} />
  return (
    <div className={`${styles.post} ${isComment ? styles.white : ''}`}>
      <div className={styles.picture}>
        <ImageExt
          url={file ? file.picture : (post?.user?.avatar ?? null)}
          width={66}
          height={66}
          radius={4}
          errorWidget={standIn}
        />
        {file?.isVideo && <Picture name="home_page_play_ic" width={26} className={styles.play} />}
      </div>
      <div className={styles.words}>
        <div className={styles.author}>
          <span style={TopicFonts.receivedFavourTopicName}>@{post?.user?.nickname}</span>
          <OfficialBadge identity={post?.user?.identity ?? null} look="row" />
        </div>
        <p style={TopicFonts.receivedContent}>
          {post?.topics.map(({ id, title }) => (
            <button key={id} type="button" onClick={() => HomePageRouteHelper.toTopicSamplePage(id)}>
              #{title}#{' '}
            </button>
          ))}
          {post?.post}
        </p>
      </div>
    </div>
  )
}

import { rememberFan } from '#common/login/rememberFan.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { LocalPicture } from '#common/ui/image/LocalPicture.tsx'
import { tellFileFailure } from '#common/ui/toast/tellFileFailure.ts'
import { imagePicker, useNotifier } from '#platform'
import type { FeedBackModel } from './FeedBackModel.ts'
import styles from './FeedBackPage.module.css'
import { prepareScreenshot } from './prepareScreenshot.ts'

/** Up to three screenshots. Another one can take a place, but none becomes empty again. */
export function ImagesArea({ model }: { model: FeedBackModel }) {
  const { images } = useNotifier(model).content
  return (
    <div className={styles.images}>
      {images.map((path, slot) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: a slot is its place
          key={slot}
          type="button"
          className={styles.slot}
          aria-label={`截图${slot + 1}`}
          onClick={() => void getImage(model, slot)}
        >
          {path && <LocalPicture path={path} />}
        </button>
      ))}
      <p>添加截图更容易说明情况</p>
    </div>
  )
}

async function getImage(model: FeedBackModel, slot: number): Promise<void> {
  const isSameFan = rememberFan()
  const [image] = (await imagePicker.pick({ max: 1 })) ?? []
  if (!image) return
  const take = async () => {
    const path = await prepareScreenshot(image, slot)
    if (path !== null && isSameFan()) model.change({ images: model.content.images.with(slot, path) })
    return path !== null
  }
  const isReadable = await new LoadingWidget({ text: '压缩中...', lingers: 300 }).during(take())
  if (!isReadable) await tellFileFailure('图片读取失败，请重新选择')
}

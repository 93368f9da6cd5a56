import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { askToDiscard } from '#common/ui/dialog/question/askToDiscard.ts'
import { TextField } from '#common/ui/field/TextField.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { closeKeyboard, type OpenPage, useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { ContactArea } from './ContactArea.tsx'
import { FeedBackModel } from './FeedBackModel.ts'
import styles from './FeedBackPage.module.css'
import { ImagesArea } from './ImagesArea.tsx'

const longest = 100

export const open: OpenPage = (_params, life, page) => {
  const model = life.own(new FeedBackModel())
  model.start(life)
  const giveUp = () => {
    model.forget()
    return true
  }
  page.onLeave(() => {
    if (!model.isChoosingWay) return model.isEmpty ? 'leave' : askToDiscard(page, giveUp)
    model.chooseWay(false)
    return 'stay'
  })
  return <FeedBackPage model={model} onSent={() => page.close()} />
}

function FeedBackPage({ model, onSent }: { model: FeedBackModel; onSent: () => void }) {
  return (
    <BasePageWithTitleBarContainer title={K.mineTitleFeedBack}>
      <div className={styles.sheet}>
        <ContentArea model={model} />
        <ImagesArea model={model} />
        <ContactArea model={model} />
        <footer className={styles.foot}>
          <MainButton onClick={() => void submit(model, onSent)}>{K.mineSubmit}</MainButton>
        </footer>
      </div>
    </BasePageWithTitleBarContainer>
  )
}

function ContentArea({ model }: { model: FeedBackModel }) {
  const text = useNotifier(model, ({ content }) => content.text)
  return (
    <label className={styles.content}>
      <TextField
        aria-label={K.mineTitleFeedBack}
        placeholder={K.mineFeedBackContentHint}
        lines={longest}
        max={longest}
        value={text}
        onChange={(typed) => model.change({ text: typed })}
      />
      <small>
        {[...text].length}/{longest}
      </small>
    </label>
  )
}

async function submit(model: FeedBackModel, onSent: () => void): Promise<void> {
  closeKeyboard()
  if (model.problem !== null) return KToast.show(model.problem)
  const isTaken = await new LoadingWidget({ text: '提交中...', lingers: 300 }).during(model.submit())
  if (isTaken) onSent()
  KToast.show(isTaken ? '提交成功' : '提交失败')
}

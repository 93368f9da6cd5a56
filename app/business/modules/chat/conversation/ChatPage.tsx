/*
 * Opens the chat with one star and draws its title, messages and answers from a single
 * ChatMsgModel. The model starts before the first render and its parts follow it from there. The
 * answer panel hands its height up through `onHeight`, and it goes down to the messages as
 * `covered`.
 */
import { useState } from 'react'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { PageDisplayObserver, PageDisplayState } from '#common/route/PageDisplayObserver.ts'
import { CircularImageButtonBigClick } from '#common/ui/button/CircularImageButtonBigClick.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { isJsonObject, type OpenPage, useNotifier } from '#platform'
import { ChatMsgModel } from './ChatMsgModel.ts'
import styles from './ChatPage.module.css'
import { InputAndSelect } from './InputAndSelect.tsx'
import { MessageWidget } from './MessageWidget.tsx'

export const open: OpenPage = ({ param }, life, page) => {
  if (!isJsonObject(param) || typeof param.starNpcId !== 'string') throw new Error('no star to chat with')
  // The page's life owns the model: its `dispose` takes the listeners off the shared chat model
  // and playback, which live on.
  const model = life.own(new ChatMsgModel(param.starNpcId, page))
  model.start()
  // `cancelAnswer` is true just while answers are offered, so that back is used up and the next
  // one leaves.
  page.onLeave(() => (model.cancelAnswer() ? 'stay' : 'leave'))
  PageDisplayObserver.observe(life, reportDisplay, { covers: true })
  // A picture opens out of its bubble: no white page may come first.
  void import('../image_preview/ChatImagePreview.tsx').catch(() => {})
  return <ChatPage model={model} onBack={() => page.close()} />
}

function reportDisplay(state: PageDisplayState): void {
  if (state === PageDisplayState.Show) ReportHolder.chatMsgPage().showPage()
  else ReportHolder.chatMsgPage().closePage()
}

/** `onBack` leaves even while answers are offered; the phone's back key only puts them away. */
function ChatPage({ model, onBack }: { model: ChatMsgModel; onBack: () => void }) {
  const [covered, setCovered] = useState(0)
  return (
    <div className={styles.page}>
      <header className={styles.bar}>
        <CircularImageButtonBigClick
          image="black_back_ic"
          size={44}
          imageSize={24}
          label="返回"
          onTap={onBack}
        />
        <Title model={model} />
      </header>
      <MessageWidget model={model} covered={covered} />
      <InputAndSelect model={model} onHeight={setCovered} />
    </div>
  )
}

function Title({ model }: { model: ChatMsgModel }) {
  // Listening here renders just the heading again when the title turns into the typing notice and
  // back.
  const title = useNotifier(model, () => model.title)
  return (
    <h1 className={styles.title} style={UIFontConfig.chatPageTitle}>
      {title}
    </h1>
  )
}

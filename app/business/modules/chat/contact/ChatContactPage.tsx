/*
 * Lists the stars by their newest conversation and leads to their chats. `open` starts the loading
 * beside the page: `loadContact` handles the dialog and the error toast, while the rows follow
 * ChatListModel through its notifications. When the page ends, the list is loaded again.
 */
import type { ChatContactItem } from '#business/model/chat/ChatContactItem.ts'
import { ChatListModel } from '#business/model/chat/ChatListModel.ts'
import { ChatModelHolder } from '#business/model/chat/ChatModelHolder.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type OpenPage, useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { ChatRoute } from '../ChatRoute.ts'
import styles from './ChatContactPage.module.css'
import { ContactItemWidget } from './ContactItemWidget.tsx'

export const open: OpenPage = (_params, life) => {
  // Where there are rows to look at, it can come later.
  const after = ChatModelHolder.model.chatList ? 1000 : 200
  // `onCancel` does nothing, so cancelling doesn't stop the load.
  const loading = new LoadingWidget({ onCancel: () => {}, after })
  life.onEnd(() => {
    loading.close()
    void ChatModelHolder.model.load()
  })
  life.onCover(() => loading.close())
  const load = () => void loadContact(loading)
  load()
  // Most fans go on to a star: its page is there before they ask.
  void import('../conversation/ChatPage.tsx').catch(() => {})
  ReportHolder.chatContactPage().showPage()
  return <ChatContactPage onRetry={load} />
}

/** The rows don't wait for it: they show what is known, and the conversations then open at once. */
async function loadContact(loading: LoadingWidget): Promise<void> {
  const model = ChatModelHolder.model
  loading.show()
  // Not awaited here, since the next line waits for the load, including one that was begun
  // elsewhere.
  if (!model.chatList) void model.load()
  // `??` goes on to the conversations when the list gave no error; otherwise that error is the one
  // shown.
  const error = (await model.waitLoadCompleted()) ?? (await model.loadingAll())
  KToast.show(error, { gravity: 'bottom' })
  loading.close()
}

function ChatContactPage({ onRetry }: { onRetry: () => void }) {
  const chats = useNotifier(useProvided(ChatListModel))
  // The retry view needs both a failure and no list. If a refresh fails over an older list, its
  // rows stay.
  return (
    <PageTitle title={K.chat_contact_title} onBack={() => ReportHolder.chatContactPage().closePage()}>
      {chats.chatList === null && chats.hasFailed ? (
        <ErrorRetryWidget retryCallback={onRetry} />
      ) : (
        <div className={styles.list}>
          {chats.getContactListTimeDescending().map((contact) => (
            <ContactItemWidget key={contact.chatStar.npcId} contact={contact} onTap={openChat} />
          ))}
        </div>
      )}
    </PageTitle>
  )
}

function openChat({ chatStar, lastTopic: { topicId } }: ChatContactItem): void {
  const starNpcId = chatStar.npcId ?? ''
  ReportHolder.chatContactPage().clickStar(starNpcId, topicId)
  // Must come before the chat page opens, as that page's reports use the star and source set here.
  ReportHolder.chatMsgPage().init(3, starNpcId)
  ChatRoute.showChatPage({ starNpcId, topicId })
}

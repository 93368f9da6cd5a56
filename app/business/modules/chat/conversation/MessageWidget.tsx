import { type CSSProperties, useDeferredValue, useLayoutEffect, useRef } from 'react'
import { UserModel } from '#business/model/UserModel.ts'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { useNotifier, useProvided } from '#platform'
import type { ChatMsgModel, Talk } from './ChatMsgModel.ts'
import styles from './MessageWidget.module.css'
import { TalkView } from './TalkView.tsx'
import { useNewestInSight } from './useNewestInSight.ts'

/** As many lines as fill the tallest phone. */
const screenful = 12

/** All conversations with the star, the newest line in sight. */
export function MessageWidget({ model, covered }: { model: ChatMsgModel; covered: number }) {
  const { talks, step } = useNotifier(model)
  return (
    <div className={styles.frame}>
      {talks?.length === 0 && <ErrorRetryWidget retryCallback={() => model.update()} />}
      {talks && talks.length > 0 && <MessageList model={model} talks={talks} covered={covered} />}
      {step?.stage === 'asking' && (
        <button
          type="button"
          className={styles.cover}
          aria-label="先不回复"
          onClick={() => model.cancelAnswer()}
        />
      )}
    </div>
  )
}

interface ListProps {
  model: ChatMsgModel
  talks: readonly Talk[]
  covered: number
}

function MessageList({ model, talks, covered }: ListProps) {
  const { step, busy, star } = model
  const user = useProvided(UserModel)
  const userName = useNotifier(user, () => user.userName)
  const userAvatar = useNotifier(user, () => user.userAvatar)
  // A long story must not keep the fan waiting: its end shows first.
  const isWhole = useDeferredValue(true, step !== null)
  const list = useRef<HTMLDivElement>(null)
  const playing = useRef<HTMLDivElement>(null)
  useNewestInSight(list, playing, { isWhole, covered, at: step?.at ?? null })
  useLayoutEffect(() => {
    if (step?.stage !== 'asking') keepFocus(playing.current?.lastElementChild)
  })

  const shown = isWhole ? talks : endOf(talks, screenful)
  const playedIndex = shown.findIndex(({ topic }) => topic.topicId === step?.topic.topicId)
  return (
    <div
      ref={list}
      className={`${styles.list} ${busy ? styles.busy : ''}`}
      aria-live={step ? 'polite' : 'off'}
      style={{ '--covered': `${covered}px` } as CSSProperties}
    >
      {shown.map((talk, index) => (
        <TalkView
          key={talk.topic.topicId}
          talk={talk}
          star={star!}
          userName={userName}
          userAvatar={userAvatar}
          model={model}
          lines={index === playedIndex ? playing : null}
          isEndHidden={index === playedIndex && step?.stage !== 'closing'}
          isHidden={playedIndex >= 0 && index > playedIndex}
        />
      ))}
    </div>
  )
}

/**
 * The button that had the focus is gone, or on iPhones never had it: who can't see goes on from the newest line, not
 * from what lies around it.
 */
function keepFocus(newest: Element | null | undefined): void {
  if (!(newest instanceof HTMLElement) || !document.activeElement?.contains(newest)) return
  newest.tabIndex = -1
  newest.focus({ preventScroll: true })
}

function endOf(talks: readonly Talk[], count: number): Talk[] {
  const end: Talk[] = []
  for (let left = count, index = talks.length - 1; left > 0 && index >= 0; index--) {
    const lines = talks[index].lines.slice(-left)
    end.unshift({ ...talks[index], lines })
    left -= lines.length
  }
  return end
}

import { useLayoutEffect, useRef } from 'react'
import { UserModel } from '#business/model/UserModel.ts'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { useNotifier, useProvided } from '#platform'
import type { ChatMsgModel } from './ChatMsgModel.ts'
import { glideTo } from './glideTo.ts'
import styles from './MessageWidget.module.css'
import { TalkView } from './TalkView.tsx'

/** What stays free below the newest line. */
const rest = 60

/** All conversations with the star, the newest line in sight. */
export function MessageWidget({ model }: { model: ChatMsgModel }) {
  const { talks, step, busy, star } = useNotifier(model)
  const user = useProvided(UserModel)
  const userName = useNotifier(user, () => user.userName)
  const userAvatar = useNotifier(user, () => user.userAvatar)
  const list = useRef<HTMLDivElement>(null)
  const playing = useRef<HTMLDivElement>(null)
  const isFilled = useRef(false)

  const isAsking = step?.stage === 'asking'
  const at = step?.at
  const hasTalks = (talks?.length ?? 0) > 0
  // biome-ignore lint/correctness/useExhaustiveDependencies: follows every new line, and the choice that takes room
  useLayoutEffect(() => {
    const newest = playing.current?.lastElementChild
    if (!hasTalks) return
    if (!isFilled.current)
      list.current!.scrollTop = newest ? bottomOf(newest) - list.current!.clientHeight : 1e9
    else if (newest) showWhole(list.current!, newest, isAsking ? 0 : rest)
    isFilled.current = true
  }, [hasTalks, at, isAsking])

  if (talks?.length === 0) return <ErrorRetryWidget retryCallback={() => model.update()} />
  const playedIndex = talks?.findIndex(({ topic }) => topic.topicId === step?.topic.topicId) ?? -1
  return (
    <div className={styles.frame}>
      <div ref={list} className={`${styles.list} ${busy ? styles.busy : ''}`}>
        {talks?.map((talk, index) => (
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
      {isAsking && (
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

const bottomOf = (row: Element) => (row as HTMLElement).offsetTop + (row as HTMLElement).offsetHeight

/** Moves the list no more than it must: up to the row's upper edge, or down until its lower edge has `room` below it. */
function showWhole(list: HTMLElement, row: Element, room: number): void {
  const top = (row as HTMLElement).offsetTop
  const lowest = bottomOf(row) + room - list.clientHeight
  if (top < list.scrollTop) glideTo(list, top)
  else if (lowest > list.scrollTop) glideTo(list, lowest)
}

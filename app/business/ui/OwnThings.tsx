import type { ReactNode } from 'react'
import type { Look } from '#business/base/Cards.tsx'
import { ItemList } from '#business/base/ItemList.tsx'
import type { ListState } from '#business/base/ListState.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier } from '#platform'
import styles from './OwnThings.module.css'

interface Props<T, R> extends Omit<Look<T>, 'sides'> {
  /** What the fan has unlocked. */
  owned: ListState<T, R>
  /** What is set on this phone; null while the phone hasn't said. */
  set: readonly unknown[] | null
  /** Draws what is set. */
  children: ReactNode
  readPhone: () => void
  pictures: { set: string; owned: string }
  emptyText: string
  onFindSome: () => void
}

/** The fan's alarms or caller shows: those that are set on the phone, then all that they own. */
export function OwnThings<T, R>(props: Props<T, R>) {
  const { owned, set, children, readPhone, pictures, emptyText, onFindSome, ...look } = props
  const hasOwned = useNotifier(owned, ({ items }) => items.length > 0)
  const hasSet = set !== null && set.length > 0
  return (
    <ItemList
      list={owned}
      header={
        hasSet || (set === null && hasOwned) ? (
          <>
            <Heading picture={pictures.set} text="已设置" />
            {hasSet ? (
              children
            ) : (
              <button type="button" className={styles.unread} onClick={readPhone}>
                手机暂时没有回应，点这里<b>重试</b>
              </button>
            )}
          </>
        ) : null
      }
      above={hasOwned && <Heading picture={pictures.owned} text="已购买" />}
      sides={18}
      empty={
        set === null ? (
          <ErrorRetryWidget retryCallback={owned.refresh} />
        ) : (
          !hasSet && (
            <div className={styles.nothing}>
              <BasePageEmptyWidget emptyText={emptyText} actionText="去看看" actionCallback={onFindSome} />
            </div>
          )
        )
      }
      {...look}
    />
  )
}

const Heading = ({ picture, text }: { picture: string; text: string }) => (
  <h2 className={styles.heading}>
    <Picture name={picture} width={24} />
    {text}
  </h2>
)

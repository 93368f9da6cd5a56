import { type EntryHandle, rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import styles from './ActionSheet.module.css'

interface Options<T> {
  actions: readonly { text: string; value: T }[]
  /** Stands above the actions and says what they bring about. */
  hint?: string
  /** Rows between hairlines, or larger texts with air around them. */
  look?: 'rows' | 'airy'
  barrierDismissible?: boolean
  /** Told of the one choice, null for "取消". The sheet stays until what it promises has ended. */
  onChoose?: (value: T | null) => unknown
  name?: string
}

/** Offers what can be done, from the lower edge. It closes with the chosen value, else with null. */
export class ActionSheet {
  static show<T>({ onChoose, name, barrierDismissible, ...look }: Options<T>): EntryHandle<T> {
    let isChosen = false
    const choose = async (sheet: EntryHandle, value: T | null) => {
      if (isChosen) return
      isChosen = true
      if (onChoose) await SafeNotify.futureNotify1(onChoose, value)
      sheet.close(value)
    }
    return rootNavigator.sheet<T>(
      (_life, sheet) => <Panel {...look} choose={(value) => void choose(sheet, value)} />,
      { name, barrierDismissible },
    )
  }
}

interface Props<T> extends Pick<Options<T>, 'actions' | 'hint' | 'look'> {
  choose: (value: T | null) => void
}

function Panel<T>({ actions, hint, look = 'rows', choose }: Props<T>) {
  return (
    <div className={`${styles.panel} ${styles[look]}`}>
      {hint && <p className={styles.hint}>{hint}</p>}
      {actions.map(({ text, value }) => (
        <button key={text} type="button" className={styles.action} onClick={() => choose(value)}>
          {text}
        </button>
      ))}
      <button type="button" className={styles.cancel} onClick={() => choose(null)}>
        {K.common_cancel}
      </button>
    </div>
  )
}

import { Fragment, type ReactNode } from 'react'
import styles from './ListViewWithMargin.module.css'

interface Props {
  itemCount: number
  itemBuilder(index: number): ReactNode
  marginLeft: number
  marginRight: number
  /** Gap between two items. */
  separator: number
}

/** A strip of items that scrolls sideways, as high as its parent. */
export function ListViewWithMargin({ itemCount, itemBuilder, marginLeft, marginRight, separator }: Props) {
  const space = { gap: separator, paddingLeft: marginLeft, paddingRight: marginRight }
  return (
    <div className={styles.strip} style={space}>
      {[...Array(itemCount).keys()].map((index) => (
        <Fragment key={index}>{itemBuilder(index)}</Fragment>
      ))}
    </div>
  )
}

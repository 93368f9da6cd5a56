/*
 * Draws an address line above a line with name and phone.
 */
import styles from './AddressLines.module.css'
import { GoodsFonts } from './GoodsFonts.ts'

/**
 * The caller joins region and street into place; a null name or phone leaves its span empty.
 */
interface Props {
  place: string
  name: string | null
  phone: string | null
}

/** Where an order goes, and to whom. */
export function AddressLines({ place, name, phone }: Props) {
  return (
    <div className={styles.lines}>
      <p style={GoodsFonts.goodsOrderAddress}>{place}</p>
      <p className={styles.person} style={GoodsFonts.goodsOrderSumLabel}>
        <span>{name}</span>
        <span>{phone}</span>
      </p>
    </div>
  )
}

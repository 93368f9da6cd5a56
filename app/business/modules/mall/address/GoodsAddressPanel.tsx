/*
 * Draws the address form and sends each edit straight to the model, keeping no state of its own. A
 * typed text passes the field's filter, goes to a setter, and comes back as the field's value when
 * the model notifies. The region is chosen in a dialog instead of typed. The fields limit signs
 * and greatest length while typing; whether the address is complete is judged on saving.
 */
import { PhoneInputWidget } from '#common/ui/field/PhoneInputWidget.tsx'
import { TextField } from '#common/ui/field/TextField.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { ShowCityPicker } from '../city_picker/ShowCityPicker.tsx'
import { GoodsFonts } from '../ui/GoodsFonts.ts'
import { GoodsToggleButton } from '../ui/GoodsToggleButton.tsx'
import { regionText } from '../ui/regionText.ts'
import { GoodsAddressItemCheck } from './GoodsAddressItemCheck.ts'
import type { GoodsAddressModel } from './GoodsAddressModel.ts'
import styles from './GoodsAddressPanel.module.css'

/** The form of an address. */
export function GoodsAddressPanel({ model }: { model: GoodsAddressModel }) {
  // This one subscription serves the whole form, `Region` included.
  const { addressData } = useNotifier(model)
  // The name field drops signs that are not allowed, while the address field puts a space in their
  // place: "2-101" becomes "2 101" and not "2101". The limits on length come from
  // `GoodsAddressItemCheck`, so what can be typed and what is accepted stay in step.
  return (
    <div style={GoodsFonts.goodsAddressDefault}>
      <label className={styles.row}>
        <span className={styles.label}>{K.goods_address_name}</span>
        <TextField
          placeholder={K.goods_address_name_tips}
          autoComplete="name"
          allows={GoodsAddressItemCheck.nameChatReg}
          max={GoodsAddressItemCheck.nameCountMax}
          value={addressData.receiverName}
          onChange={model.setName}
        />
      </label>
      <label className={styles.row}>
        <span className={styles.label}>{K.goods_address_phone}</span>
        <PhoneInputWidget
          placeholder={K.goods_address_phone_tips}
          value={addressData.phoneNum}
          onChange={model.setPhone}
        />
      </label>
      <Region model={model} />
      <label className={`${styles.row} ${styles.detail}`}>
        {K.goods_address_detail}
        <TextField
          placeholder={K.goods_address_detail_tips}
          autoComplete="street-address"
          allows={GoodsAddressItemCheck.addressChatReg}
          // Without the dash, "2-101" would be another door.
          instead=" "
          max={GoodsAddressItemCheck.addressCountMax}
          lines={4}
          value={addressData.address}
          onChange={model.setAddress}
        />
      </label>
      <div className={styles.row}>
        <GoodsToggleButton
          label={K.goods_address_default}
          tapSize={36}
          imageSize={16}
          isSelect={addressData.isDefault}
          onToggle={model.setDefault}
        />
        {K.goods_address_default}
      </div>
    </div>
  )
}

/**
 * Reads the model without listening to it, and is redrawn because its parent is. Wrapped in
 * `memo`, it would go on showing the old region, as `model` stays the same object.
 */
function Region({ model }: { model: GoodsAddressModel }) {
  const choose = async () => {
    // Read at the tap and not while drawing, so the picker starts from the region that the model
    // holds at that moment.
    const { addressData, provinceModel } = model
    const region = await ShowCityPicker.show({ init: addressData, provinceModel })
    // Leaving the picker without a choice gives no region, and the address keeps the one it had.
    if (region) model.setCityInfo(region)
  }
  return (
    <button type="button" className={`${styles.row} ${styles.region}`} onClick={() => void choose()}>
      <span className={styles.label}>{K.goods_address_region}</span>
      <span>{regionText(model.addressData)}</span>
      <Picture name="common_arrorw_black_to" width={6} height={11} />
    </button>
  )
}

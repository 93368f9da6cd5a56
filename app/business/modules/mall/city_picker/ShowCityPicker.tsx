/*
 * Shows a sheet with three linked wheels and resolves to the region chosen, or to null on cancel.
 * The only state is the three row numbers; the lists of cities and districts are derived from them
 * at each render. Turning one wheel puts those to its right back to row 0, and confirming has the
 * model turn the rows into names and a code.
 */
import { useState } from 'react'
import type { CityInfo } from '#business/bean/mall/GoodsAddressItem.ts'
import { WheelColumn } from '#common/ui/wheel/WheelColumn.tsx'
import { type EntryHandle, rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { GoodsFonts } from '../ui/GoodsFonts.ts'
import type { ProvinceModel } from './ProvinceModel.ts'
import styles from './ShowCityPicker.module.css'

interface Options {
  /** Stands in the middle at first. */
  init: CityInfo
  provinceModel: ProvinceModel
}

export class ShowCityPicker {
  /** The region that the fan confirms, else null. */
  static show(options: Options): Promise<CityInfo | null> {
    const sheet = rootNavigator.sheet<CityInfo>(
      (_life, handle) => <CityPicker {...options} sheet={handle} />,
      { barrierDismissible: false },
    )
    return sheet.closed
  }
}

function CityPicker({ init, provinceModel, sheet }: Options & { sheet: EntryHandle }) {
  // The initializer runs at the first render only, so a later `init` doesn't move the wheels.
  // Names that aren't found start at row 0.
  const [place, setPlace] = useState(() => provinceModel.findIndexAll(init))
  const [province, city, district] = place
  const provinces = provinceModel.children
  // No check is needed here: the model has at least one province and fills up empty levels. That
  // holds only while a new province resets the city: keeping row 11 in a province with 3 cities
  // would give undefined, and reading `children` would throw.
  const cities = provinces[province].children
  const districts = cities[city].children
  return (
    <div className={styles.panel}>
      <div className={styles.bar} style={GoodsFonts.goodsAddressCityButton}>
        <button type="button" onClick={() => sheet.close(null)}>
          {K.common_cancel}
        </button>
        <button type="button" onClick={() => sheet.close(provinceModel.regionAt(place))}>
          {K.common_ok}
        </button>
      </div>
      <div className={styles.wheels} style={GoodsFonts.goodsAddressCityItem}>
        <WheelColumn
          label="省"
          count={provinces.length}
          index={province}
          onChange={(index) => setPlace([index, 0, 0])}
          row={(index) => provinces[index].entry.name}
          rowHeight={42}
        />
        <WheelColumn
          label="市"
          count={cities.length}
          index={city}
          onChange={(index) => setPlace([province, index, 0])}
          row={(index) => cities[index].entry.name}
          rowHeight={42}
        />
        <WheelColumn
          label="区"
          count={districts.length}
          index={district}
          onChange={(index) => setPlace([province, city, index])}
          row={(index) => districts[index].name}
          rowHeight={42}
        />
      </div>
    </div>
  )
}

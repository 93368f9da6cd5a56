import { CityBean } from '#business/bean/mall/CityBean.ts'
import type { CityInfo } from '#business/bean/mall/GoodsAddressItem.ts'
import { listOf } from '#platform'

interface CityItem {
  entry: CityBean
  children: CityBean[]
}

interface ProvinceItem {
  entry: CityBean
  children: CityItem[]
}

/** The country's regions: provinces, their cities, and the districts of these. */
export class ProvinceModel {
  readonly children: readonly ProvinceItem[]

  /** Throws at a text that is no list of regions. */
  constructor(provinceJson: string) {
    this.children = treeOf(listOf(CityBean, 'refuse').fromJson(JSON.parse(provinceJson)))
    if (this.children.length === 0) throw new Error('No province in the region file')
  }

  /** Where the region stands in the three columns; what isn't found is the first. */
  findIndexAll({ province, city, district }: CityInfo): Place {
    const first = indexOf(this.children, ({ entry }) => entry.name === province)
    const cities = this.children[first].children
    const second = indexOf(cities, ({ entry }) => entry.name === city)
    const third = indexOf(cities[second].children, ({ name }) => name === district)
    return [first, second, third]
  }

  regionAt([first, second, third]: Place): CityInfo {
    const province = this.children[first]
    const city = province.children[second]
    const district = city.children[third]
    return {
      province: province.entry.name ?? '',
      city: city.entry.name ?? '',
      district: district.name ?? '',
      code: district.code ?? '',
    }
  }
}

/** The rows of province, city and district. */
export type Place = readonly [province: number, city: number, district: number]

const indexOf = <T>(list: readonly T[], isIt: (item: T) => boolean) => Math.max(0, list.findIndex(isIt))

function treeOf(entries: readonly CityBean[]): ProvinceItem[] {
  const provinces: ProvinceItem[] = []
  for (const entry of entries) {
    const cities = provinces.at(-1)?.children
    if (entry.level === 1) provinces.push({ entry, children: [] })
    else if (entry.level === 2) cities?.push({ entry, children: [] })
    else if (entry.level === 3) cities?.at(-1)?.children.push(entry)
  }
  // Some cities have no districts; an address needs all three all the same.
  for (const { entry, children: cities } of provinces) {
    if (cities.length === 0) cities.push({ entry, children: [] })
    for (const { entry, children } of cities) {
      if (children.length === 0) children.push(entry)
    }
  }
  return provinces
}

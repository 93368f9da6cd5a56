/*
 * Builds the mall's detail model from a goods bean. toDetail copies the plain fields, then gathers
 * the swipe images, the images inside the description and the options that can be sold. Lists that
 * are null come out empty, so the model's readers never meet a null list.
 */
import type { GoodsChildBean } from '#business/bean/mall/GoodsChildBean.ts'
import type { GoodsDetailBean } from '#business/bean/mall/GoodsDetailBean.ts'
import { GoodsDetailImageBean } from '#business/bean/mall/GoodsDetailImageBean.ts'
import { listOf } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { GoodsChildItemModel } from './GoodsChildItemModel.ts'
import { GoodsDetailModelFixed } from './GoodsDetailModelFixed.ts'

const soldOut = 2

/** Makes of the server's goods what the mall can show, and leaves out every incomplete entry. */
export class GoodsModelConvert {
  static toDetail({ id, name, tips, status, image, desc, sku }: GoodsDetailBean): GoodsDetailModelFixed {
    return new GoodsDetailModelFixed({
      id,
      name,
      detailTips: tips,
      isSellOut: status === soldOut,
      swipes: imagesOf(image),
      detailImages: GoodsModelConvert.toDetailImages(desc),
      childItems: GoodsModelConvert.toChildren(sku),
    })
  }

  /**
   * The description is JSON held in a string. If it can't be parsed or read, the error is logged
   * and the goods simply have no detail images; toDetail still returns the rest.
   */
  static toDetailImages(desc: string | null): string[] {
    try {
      return imagesOf(listOf(GoodsDetailImageBean).fromJson(JSON.parse(desc ?? '')))
    } catch (error) {
      LogUtil.error({ tag: 'GoodsModelConvert', msg: `toDetailImages(), error:${error}` })
      return []
    }
  }

  static toChildren(options: readonly (GoodsChildBean | null)[] | null): GoodsChildItemModel[] {
    return (options ?? []).flatMap((option) => {
      const { id, name, price, image, stock } = option ?? {}
      // An id or price of 0 is refused like a missing one. Stock is tested by type instead,
      // because 0 is a valid stock: it gives isSellOut true and maxNum 0.
      if (!id || id < 0 || !price || price < 0 || !image || !name) return []
      if (typeof stock !== 'number' || stock < 0) return []
      return [
        new GoodsChildItemModel({ id, name, price, imageUrl: image, isSellOut: stock === 0, maxNum: stock }),
      ]
    })
  }
}

/**
 * Returning [] to flatMap drops an entry, so null entries and empty image names vanish.
 */
const imagesOf = (entries: readonly ({ image: string | null } | null)[] | null): string[] =>
  (entries ?? []).flatMap((entry) => entry?.image || [])

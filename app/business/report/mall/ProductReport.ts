interface Product {
  productId?: string | null
  productTitle?: string | null
  productPrice?: string | null
}

/** Reports for a page about one product of the mall. */
export abstract class ProductReport {
  #product: Product = {}

  setProductId(product: Product): void {
    this.#product = product
  }

  protected get product() {
    const { productId, productTitle, productPrice } = this.#product
    return { product_id: productId, product_title: productTitle, product_price: productPrice }
  }
}

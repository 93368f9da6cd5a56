/** How one refresh or one load of more went. */
export class LoadRet {
  readonly success: boolean
  readonly hasMore: boolean

  constructor({ success = true, hasMore = true } = {}) {
    this.success = success
    this.hasMore = hasMore
  }
}

/** One channel of a web page, and the function of the page that hears the answers. */
export class JsMethodHandler {
  readonly jsChannel: string
  readonly jsCallbackCode: string

  constructor(jsChannel: string, jsCallbackCode = '') {
    this.jsChannel = jsChannel
    this.jsCallbackCode = jsCallbackCode || `On${jsChannel}`
  }
}

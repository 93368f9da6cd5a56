import type { Readable, ValueOf } from '#platform'
import { settings } from '#settings'
import { HttpResult } from './HttpResult.ts'

export type FormValue = string | number | boolean | null | readonly (string | number)[]
export type FormData = Readonly<Record<string, FormValue>>

export interface RequestOptions {
  headers?: Record<string, string>
  /** Title of the login dialog, should the server ask for an account. */
  title?: string
  /** After a forced login the request is not sent again; its result says so. */
  noRepeatRequest?: boolean
  /** The request never starts a login itself. */
  noLogin?: boolean
}

/** The one way to the REST server. */
export class HttpRequest {
  static #instance: HttpRequest | null = null

  static getInstance(): HttpRequest {
    HttpRequest.#instance ??= new HttpRequest()
    return HttpRequest.#instance
  }

  get<R extends Readable>(url: string, type: R, params: FormData = {}, _options: RequestOptions = {}) {
    return this.#request('GET', url, type, params, null)
  }

  post<R extends Readable>(
    url: string,
    type: R,
    postData: FormData = {},
    _options: RequestOptions & { params?: FormData } = {},
  ) {
    return this.#request('POST', url, type, {}, postData)
  }

  async #request<R extends Readable>(
    method: string,
    url: string,
    type: R,
    params: FormData,
    body: FormData | null,
  ) {
    const form = (data: FormData) =>
      new URLSearchParams(Object.entries(data).map(([key, value]) => [key, String(value)]))
    try {
      const answer = await fetch(`${settings.apiHost}${url}?${form(params)}`, {
        method,
        body: body && form(body),
      })
      const { code, msg, data } = await answer.json()
      return new HttpResult<ValueOf<R>>({
        code,
        success: code === 0,
        errMsg: msg,
        data: data === null ? null : (type.fromJson(data) as ValueOf<R>),
      })
    } catch (error) {
      return new HttpResult<ValueOf<R>>({ code: -1, errMsg: String(error) })
    }
  }
}

/** The shared client, made on its first use. */
export const http = {
  get: ((...args) => HttpRequest.getInstance().get(...args)) as HttpRequest['get'],
  post: ((...args) => HttpRequest.getInstance().post(...args)) as HttpRequest['post'],
}

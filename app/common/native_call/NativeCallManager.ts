import { HostError, hostPort, type Type } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { CommonRemoteMethodHolder } from './CommonRemoteMethodHolder.ts'

const channel = 'com.vendra.common.native_call'

export type RemoteMethod = (...args: unknown[]) => unknown

/** The app's own two-way channel to the host. */
export class NativeCallManager {
  static #instance: NativeCallManager | null = null
  readonly #remoteMethods = new Map<string, RemoteMethod>()

  static getInstance(): NativeCallManager {
    NativeCallManager.#instance ??= new NativeCallManager()
    return NativeCallManager.#instance
  }

  private constructor() {
    LogUtil.log({ msg: '--- init ---' })
    hostPort().setHandler(channel, (method, args) => this.#handleMethodCall(method, args))
  }

  initialize(): void {
    this.addRemoteMethod('getContent', CommonRemoteMethodHolder.getContent)
  }

  /** Lets the host call the method from now on; a later one of the same name replaces it. */
  addRemoteMethod(name: string, method: RemoteMethod): void {
    this.#remoteMethods.set(name, method)
  }

  /** Calls the host. Every failure, also an answer of another type, is null. */
  async nativeCall<T>(
    type: Type<T>,
    method: string,
    { args = null }: { args?: unknown[] | null } = {},
  ): Promise<T | null> {
    if (method === '') return null
    try {
      const answer = await hostPort().invoke(channel, method, args)
      return answer === null ? null : type.fromJson(answer)
    } catch (error) {
      LogUtil.log({ msg: String(error) })
      return null
    }
  }

  async #handleMethodCall(name: string, args: unknown): Promise<unknown> {
    LogUtil.log({ msg: `--- call method = ${name} ___ ${JSON.stringify(args)}` })
    const method = this.#remoteMethods.get(name)
    if (!method) throw HostError.notImplemented(name)
    try {
      if (args === null) return await method()
      if (!Array.isArray(args)) throw new HostError('-2', 'args i not List', 'args i not List')
      return args.length > 5 ? null : await method(...args)
    } catch (error) {
      const text = error instanceof Error ? error.message : String(error)
      throw new HostError('-1', text, text)
    }
  }
}

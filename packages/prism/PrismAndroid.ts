import { hostPort } from '#platform'
import type { OnDataCompleted, Prism, PrismInfo, Result } from './Prism.ts'

export const prismChannel = 'com.vendra.prism/method'

/** On Android the phone's own kit loads the configuration and tells when it is there. */
export class PrismAndroid implements Prism {
  constructor(onDataCompleted: OnDataCompleted) {
    hostPort().setHandler(prismChannel, (method, error) => {
      if (method === 'onDataCallback') onDataCompleted(error === null ? null : String(error))
      return null
    })
  }

  async initPrism(info: PrismInfo): Promise<void> {
    await send('initPrism', info)
  }

  async getData(funcType: number, section: string): Promise<Result<string>> {
    try {
      const data = await hostPort().invoke(prismChannel, 'getData', { funcType, section })
      if (typeof data === 'string' && data !== '') return { data, error: null }
      return { data: null, error: `not exist funcType:${funcType}, section:${section}` }
    } catch (error) {
      return { data: null, error: String(error) }
    }
  }

  async updateData(): Promise<void> {
    await send('updateData1')
  }
}

async function send(method: string, args: unknown = null): Promise<void> {
  try {
    await hostPort().invoke(prismChannel, method, args)
  } catch (error) {
    console.error(String(error))
  }
}

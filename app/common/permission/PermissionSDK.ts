import { boolean, HostError, hostPort, integer, listOf } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { denied, type PermissionScene } from './PermissionScene.ts'

const tag = 'Permission'
const permissionChannel = 'com.vendra.quillfern/permission_sdk'

const idList = listOf(integer, 'refuse')

/** Android's side of the permission channel, which speaks in numbers of its own. */
export class PermissionSDK {
  constructor() {
    hostPort().setHandler(permissionChannel, () => null)
  }

  /** Null when the scene needs no permission. */
  async getPermissionIds(scene: PermissionScene): Promise<number[] | null> {
    const answer = await call('getPermissionIds', { scene })
    return answer === null ? null : idList.fromJson(answer)
  }

  check(ids: number[]): Promise<boolean> {
    return orElse(false, async () => (await call('check', { ids })) === true)
  }

  request(ids: number[]): Promise<number> {
    return orElse(denied, async () => integer.fromJson((await call('request', { ids })) ?? denied))
  }

  async getUnAuthoritiesPermissions(ids: number[]): Promise<number[]> {
    return idList.fromJson((await call('getUnAuthoritiesPermissions', { ids })) ?? [])
  }
}

/** The phone's answer to a question of truth; anything but true is no. */
export async function isTrue(method: string, scene: PermissionScene): Promise<boolean> {
  const answer = await call(method, { scene })
  return answer !== null && boolean.fromJson(answer)
}

async function call(method: string, args: unknown): Promise<unknown> {
  const answer = await hostPort().invoke(permissionChannel, method, args)
  LogUtil.log({ tag, msg: `${method} ${JSON.stringify(args)}: ${JSON.stringify(answer)}` })
  return answer
}

/** Takes the phone's refusal for an answer; a phone that lacks the method is a fault of its own. */
export async function orElse<T>(neutral: T, ask: () => Promise<T>): Promise<T> {
  try {
    return await ask()
  } catch (error) {
    if (!(error instanceof HostError) || error.notImplemented) throw error
    LogUtil.error({ tag, msg: `${error}` })
    return neutral
  }
}

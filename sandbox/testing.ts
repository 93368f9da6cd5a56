import type { RoutePath } from '#common/route/RoutePath.ts'
import { Login, LoginType } from '#login'
import type { EntryHandle, Params, Platform } from '#platform'
import type { ReportTable } from '#tellus'
import { SandboxHost } from './host/SandboxHost.ts'
import { sandboxSettings } from './settings.ts'
import { WorldControl } from './WorldControl.ts'

const worldName = `test-${crypto.randomUUID().slice(0, 8)}`

/** This test file's own world of the sandbox server. */
export const world = new WorldControl(`http://localhost:${location.port}/~sandbox/${worldName}`)

/** The phone that the app under test runs on. A new one replaces it for all later calls. */
export let host = new SandboxHost()

export function startHost(platform: Platform): SandboxHost {
  host = new SandboxHost(platform)
  window.xinggang = { host, settings: sandboxSettings(worldName) }
  return host
}

startHost('android')

/** Logs the fan in: with an account, as everything below "/u/" wants it, or with the phone alone. */
export async function logIn(type: LoginType = LoginType.qq): Promise<void> {
  Login.host = sandboxSettings(worldName).loginHost ?? ''
  await new Promise<void>((resolve) => Login.login(type, { listener: () => resolve() }))
}

/** Opens a page as the app does: a fan with an account goes by its path. Ends what is open. */
export async function openPage<R = unknown>(path: RoutePath, params: Params = {}): Promise<EntryHandle<R>> {
  if (Login.currentLoginType !== LoginType.qq) await logIn()
  const { showPage } = await import('./openPage.tsx')
  return showPage<R>(path, params)
}

interface ReportedRow {
  tableName: string
  data: Record<string, unknown>
}

/** All usage rows that the phone got. */
export const allReported = () =>
  host.calls('com.vendra.tellus/method', 'reportData').map(({ args }) => args as ReportedRow)

/** Those of one table. */
export const reported = <Row = Record<string, unknown>>(table: ReportTable) =>
  allReported()
    .filter(({ tableName }) => tableName === table)
    .map(({ data }) => data as Row)

/** Those since the last call, each as "store 2 9 8": its table without the prefix, and its values. */
export function takeReported(tables: RegExp): string[] {
  const rows = allReported().map(
    ({ tableName, data }) => `${tableName.replace('lumaroo_', '')} ${Object.values(data).join(' ')}`,
  )
  host.traffic.length = 0
  return rows.filter((row) => tables.test(row))
}

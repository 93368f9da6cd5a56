import { hostPort } from '#platform'
import type { ReportTable } from './ReportTable.ts'

export type ReportData = Readonly<Record<string, number | string | null>>

/** Hands usage rows to the phone at once. Nobody waits for them, and a lost row is not sent again. */
export class Tellus {
  static reportData(tableName: ReportTable, data: ReportData, { isForce = false } = {}): void {
    send('reportData', { tableName, data, isForce })
  }

  static reportActive(): void {
    send('reportActive')
  }
}

function send(method: string, args: unknown = null): void {
  const host = hostPort()
  if (host.platform === 'android' || host.platform === 'ios') {
    void host.invoke('com.vendra.tellus/method', method, args)
  }
}

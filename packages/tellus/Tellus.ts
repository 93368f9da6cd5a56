import type { ReportTable } from './ReportTable.ts'
import { send } from './send.ts'

const channel = 'com.vendra.tellus/method'

export type ReportData = Readonly<Record<string, number | string | null>>

/** Hands usage rows to the phone at once. Nobody waits for them, and a lost row is not sent again. */
export class Tellus {
  static reportData(tableName: ReportTable, data: ReportData, { isForce = false } = {}): void {
    send(channel, 'reportData', { tableName, data, isForce })
  }

  static reportActive(): void {
    send(channel, 'reportActive')
  }
}

import type { ReportTable } from './ReportTable.ts'
import { type ReportData, Tellus } from './Tellus.ts'

/** A usage row whose fields its sender puts together itself. */
export class ReportBuilder {
  tableName: ReportTable
  data: ReportData
  isForce: boolean

  constructor({
    tableName,
    data,
    isForce = false,
  }: { tableName: ReportTable; data: ReportData; isForce?: boolean }) {
    this.tableName = tableName
    this.data = data
    this.isForce = isForce
  }

  report(): void {
    Tellus.reportData(this.tableName, this.data, { isForce: this.isForce })
  }
}

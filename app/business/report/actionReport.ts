import { integer } from '#platform'
import { type ReportTable, reportTable } from '#tellus'

/** The reporter of a page that tells nothing but its actions. */
export function actionReport(table: ReportTable) {
  const Tracer = reportTable(table, { action: integer })
  return class {
    setAction(action: number): void {
      new Tracer({ action }).report()
    }
  }
}

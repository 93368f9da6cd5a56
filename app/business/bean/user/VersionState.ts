import { number, record, text } from '#platform'

/** Whether the store is reviewing this version: `auditStatus` is 1 then. */
export class VersionState extends record({ auditStatus: number, ver: text }) {}

import { integer, record } from '#platform'

/** Whether a box may be opened: 2 asks for an account first. */
export class StatusDrawBean extends record({ status: integer }) {}

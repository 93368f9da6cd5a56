import { integer, listOf, record } from '#platform'
import { TaskItem } from './TaskItem.ts'

export class TaskList extends record({
  list: listOf(TaskItem),
  /** The server's time in seconds: the day by which progress is counted. */
  timeStamp: integer,
}) {}

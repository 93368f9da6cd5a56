import { ChangeNotifier } from '#platform'

/** Messages that the fan received in the community. */
export class TopicMessageModel extends ChangeNotifier {
  isUnread = false
}

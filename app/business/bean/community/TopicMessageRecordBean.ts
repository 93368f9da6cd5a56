import { integer, key, record } from '#platform'

/** How far a fan has read the received likes and comments; kept on the phone. */
export class TopicMessageRecordBean extends record({
  lastFavourTime: key('lastFavourTime', integer),
  lastCommentTime: key('lastCommentTime', integer),
}) {}

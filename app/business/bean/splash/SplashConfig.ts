import { integer, key, record, text } from '#platform'

/** An ad that may cover the launch page, as the remote configuration delivers it. */
export class SplashConfig extends record({
  id: integer,
  version: integer,
  /** Its weight in the choice among several. */
  probability: integer,
  /** 1 an image, 2 a video. */
  contentType: key('contentType', integer),
  /** With 1 a tap opens the link. */
  jumpType: key('jumpType', integer),
  jumpURL: key('jumpURL', text),
  /** "start,end" in milliseconds since the epoch. */
  expirationDate: key('expirationDate', text),
  /** For the shortest screens; the next two for longer ones. */
  contentResourceUrl: key('contentResourceUrl', text),
  contentResourceUrl1: key('contentResourceUrl1', text),
  contentResourceUrl2: key('contentResourceUrl2', text),
  /** Milliseconds. */
  autoCloseTime: key('autoCloseTime', integer),
  /** How often a phone may show it. */
  maxShowCounts: key('maxShowCounts', integer),
  /** The first picture of a video. */
  extraUrl: key('extraUrl', text),
}) {}

/*
 * Describes the answers of the alarm pages as records that keep the code and message beside the
 * data. Three of them carry a list built by one helper, which refuses an answer with a null entry;
 * the fourth carries one star's page of alarms.
 */
import { integer, listOf, type Readable, record, text } from '#platform'
import { AlarmClock } from './AlarmClock.ts'
import { Album } from './Album.ts'
import { Asset } from './Asset.ts'
import { StarDetail } from './StarDetail.ts'

// The alarm pages keep the whole answer of the server, code and message included.
const list = <R extends Readable>(type: R) => record({ list: listOf(type, 'refuse') }, { omitEmpty: true })

export class AlbumListResponseData extends list(Album) {}
export class AlbumListResponse extends record({ code: integer, msg: text, data: AlbumListResponseData }) {}

export class RecommendAlarmResponseData extends list(AlarmClock) {}
export class RecommendAlarmResponse extends record({
  code: integer,
  msg: text,
  data: RecommendAlarmResponseData,
}) {}

export class AlarmAssetsResponseData extends list(Asset) {}
export class AlarmAssetsResponse extends record({
  code: integer,
  msg: text,
  data: AlarmAssetsResponseData,
}) {}

/**
 * The outer record is written without its empty fields too, whereas the three above keep theirs.
 */
export class StarDetailResponse extends record(
  { code: integer, msg: text, data: StarDetail },
  { omitEmpty: true },
) {}

import { integer, type JsonObject, listOf, record, text } from '#platform'
import { DateUtil } from '#system/utils/DateUtil.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'
import { StarRankGameData } from './StarRankGameData.ts'
import { StarRankInfo } from './StarRankInfo.ts'
import { StarRankTopData } from './StarRankTopData.ts'

/** A period in which fans give the stars points. */
export class StarRankData extends record({
  banner: text,
  bannerDetail: text,
  createdAt: text,
  deletedAt: text,
  endAt: text,
  game: listOf(StarRankGameData, 'refuse'),
  id: integer,
  name: text,
  period: text,
  /** What a star needs for the welfare. */
  points: integer,
  /** 0 coming, 1 running, 2 over. */
  stage: integer,
  stars: listOf(StarRankInfo, 'refuse'),
  startAt: text,
  top: listOf(StarRankTopData, 'refuse'),
  updatedAt: text,
  /** Pictures of the welfare. */
  welfare: text,
  welfareDetails: text,
}) {
  /** When it begins or ends, whichever is next. */
  get nextChange(): number | null {
    if (this.stage === 0) return DateUtil.timeOf(this.startAt)
    return this.stage === 1 ? DateUtil.timeOf(this.endAt) : null
  }

  /** It has begun or ended since it was asked for. */
  get isOutdated(): boolean {
    return this.nextChange !== null && this.nextChange <= ServerClock.now()
  }

  /** The games are a fan's own and stay out. */
  override toJson(): JsonObject {
    const { game, ...rest } = super.toJson()
    return rest
  }
}

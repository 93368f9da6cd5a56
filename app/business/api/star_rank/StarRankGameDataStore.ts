/** The web game that is being played, and for whom; each game opened writes all of it anew. */
export class StarRankGameDataStore {
  static type: string | null = null
  static starName: string | null = null
  static starid: number | null = null
  static hightScore: number | null = null
  static nper: string | null = null
}

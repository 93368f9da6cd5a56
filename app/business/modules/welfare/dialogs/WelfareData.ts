/** A reward with a code, as its dialog shows it. */
export interface WelfareData {
  /** For the usage rows, where it is known. */
  id?: number | null
  name: string | null
  cover: string | null
  /** The code that stands for the reward. */
  cdk: string | null
  /** The QQ number of those who hand it out. */
  qq: string | null
}

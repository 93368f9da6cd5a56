/** Usage rows of the discover tab. */
export class DiscoverReport {
  /** How the fan came: 2 by the bottom bar, 1 from another page. */
  static currentSource = 2
}

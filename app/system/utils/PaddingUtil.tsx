/** Fixed gaps between the elements of a row, a column or a list. */
export class PaddingUtil {
  static left(width: number) {
    return <div style={{ flex: 'none', width }} />
  }

  static top(height: number) {
    return <div style={{ flex: 'none', height }} />
  }
}

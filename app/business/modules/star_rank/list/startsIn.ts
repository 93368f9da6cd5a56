const minute = 60_000

/** What the card of a coming period says, so many milliseconds before its start. */
export function startsIn(time: number): string {
  const minutes = Math.trunc(time / minute)
  const days = Math.trunc(minutes / 1440)
  if (days > 0) return `${days}天后开始`
  if (time <= 0) return '已开始,请刷新页面'
  return ` ${Math.trunc(minutes / 60) % 24}小时${minutes % 60 || 1}分后开始`
}

/** The five longest tasks of a page's main thread in a trace, in milliseconds. */
export function longestTasks(traceEvents) {
  const threadOf = ({ pid, tid }) => `${pid}/${tid}`
  const isMain = ({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain'
  const mains = new Set(traceEvents.filter(isMain).map(threadOf))
  return traceEvents
    .filter((event) => event.name === 'RunTask' && mains.has(threadOf(event)))
    .map(({ dur = 0 }) => dur / 1000)
    .toSorted((a, b) => b - a)
    .slice(0, 5)
}

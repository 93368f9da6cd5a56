import { type Life, lifecycle } from '#platform'

const hour = 3_600_000

/** Runs whenever the fan comes back to the app after more than an hour: what is shown may be of yesterday. */
export function afterLongAbsence(life: Life, react: () => void): void {
  let leftAt = Date.now()
  const onChange = (state: string) => {
    if (state === 'background') leftAt = Date.now()
    else if (Date.now() - leftAt > hour) react()
  }
  life.onEnd(lifecycle.onChange(onChange))
}

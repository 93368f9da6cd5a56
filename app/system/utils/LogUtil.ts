/*
 * Formats a line with local time, tag and level. `log` stays silent unless `isOpenDebugLog` is
 * set, while `info` and `error` write regardless.
 */
import { DebugSettings } from './DebugSettings.ts'

type Line = { msg?: unknown; tag?: string }

const pad = (value: number, digits = 2) => String(value).padStart(digits, '0')

/** Writes the app's diagnostic lines to the console. */
export class LogUtil {
  static log(line: Line): void {
    if (DebugSettings.isOpenDebugLog) write('Debug', line)
  }

  static info(line: Line): void {
    write('Info', line)
  }

  static error(line: Line): void {
    write('Error', line)
  }
}

function write(level: 'Debug' | 'Info' | 'Error', { msg = null, tag = '' }: Line): void {
  const now = new Date()
  const time = [now.getHours(), now.getMinutes(), now.getSeconds()].map((part) => pad(part)).join(':')
  // At 9:05:07.042 an info with tag "A" begins "[09:05:07:042][A][Info]"; an empty tag leaves no
  // brackets.
  const line = `[${time}:${pad(now.getMilliseconds(), 3)}]${tag && `[${tag}]`}[${level}] ${msg}`
  if (level === 'Error') console.error(line)
  else console.log(line)
}

import { hostPort } from '#platform'

const isSize = (answer: unknown): answer is number[] =>
  Array.isArray(answer) && answer.every(Number.isInteger)

/** The device kit's screen tools. */
export class Tools {
  /** Width and height of the whole screen in device pixels; empty or null when the device can't tell. */
  static get screenRealSize(): Promise<number[] | null> {
    return hostPort()
      .invoke('com.vendra.tools/method', 'getScreenRealSize')
      .then((answer) => {
        if (answer === null || isSize(answer)) return answer
        throw new TypeError(`A list of integers expected, got ${JSON.stringify(answer)}`)
      })
  }
}

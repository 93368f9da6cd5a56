import { type JsonObject, transport } from '#platform'
import { Result } from './Result.ts'

const timeout = 20_000

/** Posts a form to the login server; whatever happens ends in one `Result`. */
export class DefaultLoginRequest {
  async onRequest(url: string, token: string | null, form: string): Promise<Result> {
    try {
      const response = await transport(url, {
        method: 'POST',
        headers: {
          'content-type': 'application/x-www-form-urlencoded',
          ...(token && { authorization: token }),
        },
        body: form,
        signal: AbortSignal.timeout(timeout),
      })
      const body = new TextDecoder('utf-8', { fatal: true }).decode(await response.arrayBuffer())
      return resultOf(response.status, body)
    } catch (error) {
      return new Result({ code: -1, msg: String(error) })
    }
  }
}

function resultOf(status: number, body: string): Result {
  if (status === 401) return new Result({ code: 401, msg: 'Need To Login Third-party Account' })
  if (status === 500) {
    try {
      return Result.fromJson(JSON.parse(body))
    } catch {
      return new Result({ code: 500, msg: 'Internal Server Error' })
    }
  }
  if (status !== 200 || body === '') return new Result({ code: status, msg: 'Request Error' })
  return Result.fromJson(JSON.parse(body))
}

/**
 * Writes the phone's login proof as a form. Its values come escaped and the server wants them plain; only what
 * would end a value or be read as an escape is written as one.
 */
export function proofForm(proof: JsonObject): string {
  const fields = Object.entries(proof).map(([name, value]) => {
    if (typeof value !== 'string') throw new TypeError(`Login proof: ${name} is not a text`)
    const plain = decodeURIComponent(value.replaceAll('+', ' '))
    return `${name}=${plain.replace(/[%&+]/g, encodeURIComponent)}`
  })
  return fields.join('&')
}

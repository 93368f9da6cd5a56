/**
 * What is left of a value that passes a channel as JSON text, as on most phones. Where that changes it, an error that
 * no `catch` of the app can hide fails the tests.
 */
export function asText(value: unknown): unknown {
  const text = JSON.stringify(value ?? null, function (this: object, key, passed: unknown) {
    const own: unknown = Reflect.get(this, key)
    if (!isKept(own)) reportError(new TypeError(`No JSON text holds "${key}" of ${JSON.stringify(this)}`))
    return passed
  })
  return JSON.parse(text)
}

function isKept(value: unknown): boolean {
  if (typeof value === 'number') return Number.isFinite(value)
  if (typeof value !== 'object') return typeof value === 'string' || typeof value === 'boolean'
  return value === null || Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype
}

const secrets = new Set([
  'token',
  'authorization',
  'tmp_secret_id',
  'tmp_secret_key',
  'session_token',
  'sign',
  'cdk',
  'mobile',
  'password',
  'name',
  'address',
])

/** The JSON text of a body or a query for the log, without what must not be read there. */
export function redact(data: unknown): string {
  return JSON.stringify(data, (key, value) => (secrets.has(key.toLowerCase()) ? '***' : value))
}

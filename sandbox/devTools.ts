import { cdp } from 'vitest/browser'

/** The browser's own tools, which do to the page what no script of it can. */
export const devTools = cdp() as unknown as { send(method: string, params: object): Promise<unknown> }

import { getRequestListener } from '@hono/node-server'
import type { Connect, Plugin } from 'vite'
import { createSandboxServer } from './server/server.ts'

/** Puts the sandbox behind the address that serves the app, in development, preview and tests alike. */
export function sandbox(): Plugin {
  const listen = getRequestListener(createSandboxServer().fetch, { overrideGlobalObjects: false })
  const middleware: Connect.NextHandleFunction = (request, response, next) => {
    if (request.url?.startsWith('/~sandbox/')) void listen(request, response)
    else next()
  }
  return {
    name: 'sandbox',
    configureServer: ({ middlewares }) => void middlewares.use(middleware),
    configurePreviewServer: ({ middlewares }) => void middlewares.use(middleware),
  }
}

import { readFile } from 'node:fs/promises'
import { basename, extname, resolve } from 'node:path'
import { fileURLToPath } from 'node:url'
import { getRequestListener } from '@hono/node-server'
import { build, type Connect, type Plugin } from 'vite'
import { cleanBrowser } from './cleanBrowser.ts'
import { createSandboxServer } from './server/server.ts'

const phone = fileURLToPath(new URL('./host/page.ts', import.meta.url))
const phoneFolder = '/~sandbox/phone/'
/** A page without the app, so that nothing holds what it removes. */
const reinstall = '/~sandbox/reinstall'

/**
 * Puts the sandbox behind the address that serves the app, in development, preview and tests alike. The pages
 * also get its phone, in a script before the app's own; in tests `testing.ts` brings it.
 */
export function sandbox(): Plugin {
  const listen = getRequestListener(createSandboxServer().fetch, { overrideGlobalObjects: false })
  const server: Connect.NextHandleFunction = (request, response, next) => {
    if (request.url?.startsWith(reinstall)) {
      response.setHeader('content-type', 'text/html')
      response.end(
        `<link rel="icon" href="data:,"><script type="module">await (${cleanBrowser})(); location.replace('/' + location.search)</script>`,
      )
    } else if (request.url?.startsWith('/~sandbox/')) void listen(request, response)
    else next()
  }
  return {
    name: 'sandbox',
    configureServer({ middlewares }) {
      // The tests run in frames.
      if (!process.env.VITEST) middlewares.use(frameNowhere)
      middlewares.use(server)
    },
    transformIndexHtml: (_, { server }) =>
      server && !process.env.VITEST
        ? [{ tag: 'script', attrs: { type: 'module', src: `/@fs${phone}` }, injectTo: 'head' }]
        : [],
    async configurePreviewServer({ middlewares, config }) {
      middlewares.use(frameNowhere)
      middlewares.use(await servePhone(resolve(config.root, config.build.outDir, 'index.html')))
      middlewares.use(server)
    },
  }
}

/** No page may hold the app in a frame of its own. What the servers answer is shown in frames of the app. */
const frameNowhere: Connect.NextHandleFunction = (request, response, next) => {
  const isAnswer = request.url?.startsWith('/~sandbox/') && !request.url.startsWith(reinstall)
  if (!isAnswer) response.setHeader('content-security-policy', "frame-ancestors 'none'")
  next()
}

/** The built app stays as it ships: its page gets the phone on the way out. */
async function servePhone(page: string): Promise<Connect.NextHandleFunction> {
  const files = await bundlePhone()
  return async (request, response, next) => {
    const path = request.url?.split('?')[0] ?? ''
    if (path === '/' || path === '/index.html') {
      const html = await readFile(page, 'utf8').catch(() => null)
      if (html === null) return next()
      response.setHeader('content-type', 'text/html; charset=utf-8')
      response.setHeader('cache-control', 'no-cache')
      response.end(
        html.replace('<head>', `<head><script type="module" src="${phoneFolder}page.js"></script>`),
      )
    } else if (path.startsWith(phoneFolder)) {
      const file = files.get(basename(path))
      response.statusCode = file === undefined ? 404 : 200
      response.setHeader('content-type', extname(path) === '.js' ? 'text/javascript' : 'text/css')
      response.end(file)
    } else next()
  }
}

async function bundlePhone(): Promise<Map<string, string | Uint8Array>> {
  const output = await build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    base: phoneFolder,
    build: {
      write: false,
      target: 'es2022',
      rolldownOptions: {
        input: phone,
        checks: { bundlerTimings: false },
        // Of the app's packages the phone needs little more than types.
        treeshake: { moduleSideEffects: false },
        output: { entryFileNames: '[name].js', chunkFileNames: '[name]-[hash].js' },
      },
    },
  })
  const files = [output].flat().flatMap((each) => ('output' in each ? each.output : []))
  return new Map(
    files.map((file) => [basename(file.fileName), file.type === 'chunk' ? file.code : file.source]),
  )
}

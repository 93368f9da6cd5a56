import { preview } from 'vite'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  interface ProvidedContext {
    address: string
  }
}

/** Serves the built app with the sandbox, on a port that nobody uses. */
export default async function serve(project: TestProject): Promise<() => Promise<void>> {
  const server = await preview({ logLevel: 'warn', preview: { port: 0 } })
  project.provide('address', server.resolvedUrls!.local[0])
  return () => server.close()
}

import { gzipSync } from 'node:zlib'

/** What each page of a feature loads beyond the main page's scripts: its name and kB gzipped, the largest first. */
export function featureScripts({ output }) {
  const chunks = new Map(
    output.filter(({ type }) => type === 'chunk').map((chunk) => [chunk.fileName, chunk]),
  )
  const withImports = (chunk, found = new Set()) => {
    if (found.has(chunk)) return found
    found.add(chunk)
    for (const name of chunk.imports) withImports(chunks.get(name), found)
    return found
  }
  const isAtHome = (chunk) => chunk.isEntry || chunk.name === 'MainPage'
  const known = new Set([...chunks.values()].filter(isAtHome).flatMap((chunk) => [...withImports(chunk)]))
  return [...chunks.values()]
    .filter((chunk) => chunk.isDynamicEntry && chunk.facadeModuleId?.includes('/business/modules/'))
    .map((chunk) => {
      const own = [...withImports(chunk)].filter((each) => !known.has(each))
      return [chunk.name, own.reduce((sum, { code }) => sum + gzipSync(code).length, 0) / 1000]
    })
    .toSorted(([, a], [, b]) => b - a)
}

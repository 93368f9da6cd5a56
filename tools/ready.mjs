// Makes a fresh clone ready to build and test: packages, and with --browser also Chromium with a Chinese font.
import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { findChromium } from './chromium.mjs'

const root = fileURLToPath(new URL('..', import.meta.url))

const [major, minor] = process.versions.node.split('.').map(Number)
// With any other, npm leaves out the bundler's binary.
if (!(major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19))) {
  console.error(`Node 20.19, 22.12 or newer is needed, this is ${process.version}.`)
  process.exit(1)
}

if (!isInstalled()) {
  console.log('Installing packages ...')
  // --include=dev: the build and the tests need them even where NODE_ENV says production.
  const { status } = spawnSync(
    'npm',
    ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'],
    {
      cwd: root,
      stdio: 'inherit',
    },
  )
  if (status !== 0) process.exit(status ?? 1)
}

if (process.argv.includes('--browser')) {
  const missing = []
  if (!findChromium()) missing.push('chromium')
  if (!hasChineseFont()) missing.push('fonts-noto-cjk')
  if (missing.length > 0) install(missing)
}

/** Compares versions, not dates: a needless installation would empty the folder first, and fail without a network. */
function isInstalled() {
  const packagesIn = (lock) => JSON.parse(readFileSync(`${root}${lock}`, 'utf8')).packages
  if (!existsSync(`${root}node_modules/.package-lock.json`)) return false
  const { '': _, ...wanted } = packagesIn('package-lock.json')
  const there = packagesIn('node_modules/.package-lock.json')
  // The lock calls the bundler's binaries optional, as each is for another system; this one's has to be there.
  const binary = `node_modules/@rolldown/binding-${process.platform}-${process.arch}`
  if (!Object.keys(there).some((path) => path.startsWith(binary))) return false
  return Object.entries(wanted).every(([path, { version, optional }]) =>
    there[path] ? there[path].version === version : optional,
  )
}

function hasChineseFont() {
  if (process.platform !== 'linux') return true
  const { stdout } = spawnSync('fc-list', [':lang=zh-cn', 'family'], { encoding: 'utf8' })
  return Boolean(stdout?.trim())
}

function install(names) {
  const command = `apt-get update && apt-get install -y --no-install-recommends fontconfig ${names.join(' ')}`
  const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
  if (mayInstall) {
    console.log(`Installing ${names.join(' and ')} ...`)
    try {
      execFileSync('sh', ['-c', `(${command}) >/tmp/xinggang-apt.log 2>&1`], {
        stdio: 'inherit',
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      })
      return
    } catch {
      console.error('That failed; /tmp/xinggang-apt.log says why.')
    }
  }
  const how = existsSync('/usr/bin/apt-get')
    ? `  sudo sh -c '${command}'`
    : '  install Chromium or Chrome, or name it: export CHROMIUM=/path/to/chromium'
  console.error(`The tests need ${names.join(' and ')}. Please type:\n${how}`)
  if (!findChromium()) process.exit(1)
}

import { sandboxSettings } from '../settings.ts'
import { SandboxHost } from './SandboxHost.ts'

/**
 * The phone of the pages that the sandbox serves; runs before the app's script.
 * ?platform=ios makes it another phone, ?world=name another server, ?offline starts it without a network, and
 * ?alone is for a phone that no person looks at: its questions answer themselves, as in tests.
 */
const query = new URLSearchParams(location.search)
const host = new SandboxHost(query.get('platform') === 'ios' ? 'ios' : 'android', localStorage)
if (query.has('offline')) host.network.set('none')
window.xinggang = { host, settings: sandboxSettings(query.get('world') || 'dev') }

document.addEventListener('visibilitychange', () =>
  host.visibility.set(document.visibilityState === 'hidden' ? 'background' : 'foreground'),
)
window.addEventListener('offline', () => host.network.set('none'))
window.addEventListener('online', () => host.network.set('wifi'))

if (!query.has('alone')) {
  document.documentElement.style.setProperty('--inset-top', '44px')
  if (host.platform === 'ios') document.documentElement.style.setProperty('--inset-bottom', '34px')
  import('./people/people.tsx').then(({ lookOn }) => lookOn(host))
}

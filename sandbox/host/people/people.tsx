import { createRoot } from 'react-dom/client'
import { ringByTheClock } from '../channels/alarm.ts'
import type { SandboxHost } from '../SandboxHost.ts'
import { Looker } from './Looker.ts'
import { Panel } from './Panel.tsx'
import { Phone } from './Phone.tsx'
import styles from './people.css?inline'

/** Puts a person before the phone: its own screens around the app, and the developer's panel beside it. */
export function lookOn(host: SandboxHost): void {
  const place = document.createElement('sandbox-phone')
  // Its own tree, so that neither's styles reach the other.
  const shadow = place.attachShadow({ mode: 'open' })
  document.body.append(place)
  const turned = document.createElement('style')
  // Held sideways; a narrow window has no room for it.
  turned.textContent =
    '@media (min-width: 860px) { :root[data-turned] #root { width: 844px; height: 390px } }'
  document.head.append(turned)
  const looker = new Looker(host)
  ringByTheClock(host)
  createRoot(shadow).render(
    <>
      <style>{styles}</style>
      <Phone looker={looker} />
      <Panel looker={looker} />
    </>,
  )
}

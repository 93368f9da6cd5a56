/*
 * Draws a drawer of controls that act on the host and the looker, above a list of the calls the
 * app has made, newest first. Choosing a call opens a form whose JSON becomes the host's answer to
 * that method from then on. The actions that send, reply, push or start something run through
 * attempt, which turns a thrown error into a note on the phone. The drawer redraws when the looker
 * notifies, and the looker passes on the host's own changes too.
 */
import { type SubmitEvent, useState } from 'react'
import { type ConnectionKind, type Platform, useNotifier } from '#platform'
import { ring } from '../channels/alarm.ts'
import { callIn } from '../channels/callershow.ts'
import { type LaunchAds, launchAds } from '../channels/launchAds.ts'
import { chooseAds, chosenAds } from '../channels/prism.ts'
import type { Looker, Seen } from './Looker.ts'

const nativeCall = 'com.vendra.common.native_call'

/** The developer's hand on the phone. */
export function Panel({ looker }: { looker: Looker }) {
  // Closing the drawer unmounts Tools, so the chosen call and anything half typed in its forms are
  // gone when it opens again.
  const [open, setOpen] = useState(false)
  return (
    <aside className={open ? 'panel open' : 'panel'}>
      <button type="button" className="tab" aria-expanded={open} onClick={() => setOpen(!open)}>
        phone
      </button>
      {open && <Tools looker={looker} />}
    </aside>
  )
}

function Tools({ looker }: { looker: Looker }) {
  useNotifier(looker)
  const { host } = looker
  // The list compares this with its entries by id: a second click on the same call closes it, a
  // click on another moves the reply form there.
  const [chosen, setChosen] = useState<Seen | null>(null)
  // Read anew on each render, so the button shows only if the page had put a logOut there by the
  // latest redraw.
  const logOut = window.xinggang?.logOut

  return (
    <div className="tools">
      <div className="keys">
        <button type="button" onClick={() => host.pressBack()}>
          Back
        </button>
        <button type="button" onClick={() => (looker.away ? looker.comeBack() : looker.goHome())}>
          {looker.away ? 'Foreground' : 'Background'}
        </button>
        <select
          aria-label="Network"
          value={host.network.value}
          onChange={(event) => host.network.set(event.target.value as ConnectionKind)}
        >
          <option value="wifi">Wi-Fi</option>
          <option value="mobile">Mobile data</option>
          <option value="none">No network</option>
        </select>
        <select
          aria-label="Ad of the next start"
          defaultValue={chosenAds(host)}
          onChange={(event) => chooseAds(host, event.target.value as LaunchAds)}
        >
          {Object.entries(launchAds).map(([ads, label]) => (
            <option key={ads} value={ads}>
              {label}
            </option>
          ))}
        </select>
        <button type="button" onClick={() => void push(looker)}>
          Push click
        </button>
        <button type="button" onClick={() => void start(looker, ring, 'No alarm is switched on')}>
          Ring
        </button>
        <button type="button" onClick={() => void start(looker, callIn, 'No caller show is switched on')}>
          Call
        </button>
        {logOut && (
          <button type="button" onClick={() => logOut()}>
            Log out
          </button>
        )}
        <a href={`/~sandbox/reinstall${location.search}`}>Reinstall</a>
        <a href={addressOn(host.platform === 'ios' ? 'android' : 'ios')}>
          {host.platform === 'ios' ? 'Android' : 'iOS'}
        </a>
      </div>
      <Send looker={looker} />
      <ol className="traffic" aria-label="Traffic">
        {[...looker.traffic].reverse().map((seen) => (
          <li key={seen.id} className={seen.failed ? 'failed' : ''}>
            <button type="button" onClick={() => setChosen(chosen?.id === seen.id ? null : seen)}>
              <b>{seen.method}</b> {seen.channel.replace('com.vendra.', '')}
            </button>
            {chosen?.id === seen.id && <Reply looker={looker} seen={seen} />}
          </li>
        ))}
      </ol>
    </div>
  )
}

/** This address, with its server, on another phone. */
function addressOn(platform: Platform): string {
  const query = new URLSearchParams(location.search)
  // Replaces only the platform and keeps the other parameters: `?server=a&platform=ios` becomes
  // `?server=a&platform=android`. As a relative address it stays on the same path.
  query.set('platform', platform)
  return `?${query}`
}

/** Calls the app, or with no method sends it an event. */
function Send({ looker }: { looker: Looker }) {
  const send = (form: SubmitEvent<HTMLFormElement>) => {
    form.preventDefault()
    // The form is read before any waiting, because currentTarget is set only while the event is
    // being handled.
    const fields = new FormData(form.currentTarget)
    const [channel, method, json] = ['channel', 'method', 'json'].map((name) => String(fields.get(name)))
    attempt(looker, async () => {
      // An empty box stands for null, as JSON.parse would throw on it. Parsing happens inside
      // attempt, so malformed JSON ends as a note instead of an unhandled rejection.
      const value: unknown = json === '' ? null : JSON.parse(json)
      // An event has no result to show, so this way ends without a note; a call goes on and shows
      // what the app returned.
      if (method === '') return looker.host.emit(channel, value)
      looker.see(`${method}: ${JSON.stringify(await looker.host.call(channel, method, value))}`)
    })
  }
  return (
    <form onSubmit={send}>
      <input name="channel" aria-label="Channel" list="channels" placeholder="channel" required />
      <datalist id="channels">
        {looker.host.heardChannels.map((channel) => (
          <option key={channel} value={channel} />
        ))}
      </datalist>
      <input name="method" aria-label="Method" placeholder="method; none for an event" />
      <textarea name="json" aria-label="Value" placeholder="JSON" rows={2} />
      <button type="submit">Send</button>
    </form>
  )
}

/** One call with its reply, which can be another from now on. */
function Reply({ looker, seen }: { looker: Looker; seen: Seen }) {
  const change = (form: SubmitEvent<HTMLFormElement>) => {
    form.preventDefault()
    const json = String(new FormData(form.currentTarget).get('reply'))
    attempt(looker, async () => {
      // The text must be valid JSON. A failed call fills the box with its error text, such as
      // `Error: x`, which has to be replaced before it can be sent.
      const value: unknown = JSON.parse(json)
      // The new answer holds for this channel and method whatever the arguments are. The entry in
      // the list keeps the reply it was given at the time.
      looker.host.answer(seen.channel, seen.method, () => value)
      looker.see(`${seen.method} now answers ${json}`)
    })
  }
  return (
    <form onSubmit={change}>
      <pre>{JSON.stringify(seen.args, null, 1)}</pre>
      <textarea name="reply" aria-label="Reply" defaultValue={seen.reply ?? ''} rows={3} />
      <button type="submit">Reply this from now on</button>
    </form>
  )
}

/** A click on a notification, which also brings the app up. */
function push(looker: Looker): Promise<void> {
  return attempt(looker, async () => {
    // The first argument is 1 for a closed app and 2 for one that is open or in the background.
    // The call has to come before comeBack, which clears away and, for a closed app, reloads the
    // page.
    await looker.host.call(nativeCall, 'systemPushNotify', [looker.away === 'closed' ? 1 : 2, { id: '7' }])
    looker.see('Notification clicked')
    if (looker.away) looker.comeBack()
  })
}

/** Whether anything could start is known at once; it goes on until the person ends it. */
function start(
  looker: Looker,
  act: (host: Looker['host']) => Promise<boolean>,
  otherwise: string,
): Promise<void> {
  return attempt(looker, async () => {
    // False is an ordinary outcome with its own message, such as "No alarm is switched on"; an
    // error that act throws is shown by attempt instead.
    if (!(await act(looker.host))) looker.see(otherwise)
  })
}

async function attempt(looker: Looker, work: () => Promise<unknown>): Promise<void> {
  try {
    // Awaiting inside the try catches both what work throws at once and what it rejects with
    // later. That is why the buttons and forms can drop the returned promise.
    await work()
  } catch (error) {
    looker.see(String(error))
  }
}

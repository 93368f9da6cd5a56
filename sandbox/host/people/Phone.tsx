/*
 * Draws the looker's state as the phone's own screens, laid over the rectangle that the app's root
 * element takes up in the window. A redraw follows each notification of the looker. Taps go back
 * the same way: a sheet calls the answer of its question, which settles the host's promise and
 * takes the sheet away. Stored files are shown through object URLs that live as long as the
 * element showing them.
 */
import { useEffect, useState } from 'react'
import { localFiles, useNotifier } from '#platform'
import { Album } from './Album.tsx'
import { Keyboard } from './Keyboard.tsx'
import type { Asked, Looker } from './Looker.ts'

/** The phone around the app: status bar, questions, notes and the home screen, over the app's own column. */
export function Phone({ looker }: { looker: Looker }) {
  useNotifier(looker)
  const { host } = looker
  const column = useColumn()
  // The home screen and full-screen questions hide the app, so the status bar then turns light
  // instead of following the style the app has set.
  const covered = looker.away !== null || looker.questions.some(({ question }) => question.fullScreen)
  const turned = host.orientations.value === 'landscape'
  useEffect(() => {
    // The mark goes on the document's root because the app's column lies outside this shadow tree,
    // and the style that turns it matches there.
    document.documentElement.toggleAttribute('data-turned', turned)
  }, [turned])

  return (
    <div className="phone" style={column}>
      {host.systemBars.value && (
        <div className={`status ${covered ? 'light' : host.statusBarStyle.value}`}>
          <Clock />
          <span>{host.network.value === 'none' ? '✈' : host.network.value === 'wifi' ? 'Wi-Fi' : '4G'}</span>
          <i />
        </div>
      )}
      {host.keyboardHeight.value > 0 && looker.field && (
        <Keyboard
          field={looker.field}
          height={host.keyboardHeight.value}
          onHide={() => host.keyboardHeight.set(0)}
        />
      )}
      {looker.picking && <Album picking={looker.picking} />}
      {looker.away && (
        <div className="home">
          <button type="button" onClick={() => looker.comeBack()}>
            <span>澄</span>
            澄悦星港
          </button>
        </div>
      )}
      {looker.questions.map((asked) => (
        <Sheet key={asked.id} asked={asked} />
      ))}
      <output className="notes">
        {looker.notes.map(({ id, text }) => (
          <p key={id}>{text}</p>
        ))}
      </output>
    </div>
  )
}

function Sheet({ asked: { question, answer } }: { asked: Asked }) {
  const { title, text, choices, countdown, fullScreen, plays } = question
  const [left, setLeft] = useState(countdown?.seconds ?? 0)
  useEffect(() => {
    if (!countdown) return
    // One timer runs per second shown. From 3 the sheet shows 3, 2 and 1, and a second after the 1
    // it answers with the countdown's value; 0 is not shown. A tap on a choice removes the sheet,
    // and the cleanup then stops the timer before it can answer too.
    const timer = setTimeout(() => (left > 1 ? setLeft(left - 1) : answer(countdown.value)), 1000)
    return () => clearTimeout(timer)
  }, [left, countdown, answer])

  return (
    <div className="veil">
      <div className={fullScreen ? 'screen' : 'sheet'} role="dialog" aria-label={title}>
        {plays?.picture && <Stored path={plays.picture} as="img" />}
        {plays?.video && <Stored path={plays.video} as="video" />}
        {plays?.sound && <Stored path={plays.sound} as="audio" />}
        <h2>{title}</h2>
        {text && <p>{text}</p>}
        {countdown && <strong>{left}</strong>}
        <div className="choices">
          {choices.map(({ label, value }, at) => (
            <button
              type="button"
              key={label}
              className={at === 0 && choices.length > 1 ? 'yes' : ''}
              onClick={() => answer(value)}
            >
              {label}
            </button>
          ))}
        </div>
      </div>
    </div>
  )
}

/** A file that the app or the phone has stored, so that a broken one shows. */
function Stored({ path, as: Tag }: { path: string; as: 'img' | 'video' | 'audio' }) {
  const [address, setAddress] = useState<string | null>(null)
  const [isBroken, setBroken] = useState(false)
  useEffect(() => {
    // The promise is kept, not just its result, so that the cleanup can revoke the URL even when
    // it arrives after the element has gone. The empty handler there keeps a failed lookup from
    // being reported as unhandled.
    const url = localFiles.url(path)
    url.then(setAddress, () => setBroken(true))
    return () => void url.then(URL.revokeObjectURL, () => {})
  }, [path])
  if (isBroken) return <p>文件打不开：{path}</p>
  if (address === null) return null
  // A file can be found and still not decode; the element's own error then leads to the same
  // message as a failed lookup.
  const onError = () => setBroken(true)
  if (Tag === 'img') return <img className="backdrop" src={address} alt="" onError={onError} />
  return <Tag className="backdrop" src={address} autoPlay loop onError={onError} />
}

function Clock() {
  const [now, setNow] = useState(() => new Date())
  useEffect(() => {
    // The time shows minutes only, so a new minute appears up to about ten seconds late.
    const timer = setInterval(() => setNow(new Date()), 10_000)
    return () => clearInterval(timer)
  }, [])
  return <time>{now.toLocaleTimeString('zh-CN', { hour: '2-digit', minute: '2-digit' })}</time>
}

/** Where the app's column stands in the window. */
function useColumn() {
  const [column, setColumn] = useState({ left: 0, top: 0, width: 0, height: 0, borderRadius: '0' })
  useEffect(() => {
    const root = document.getElementById('root')
    if (!root) return
    const measure = () => {
      const { left, top, width, height } = root.getBoundingClientRect()
      setColumn({ left, top, width, height, borderRadius: getComputedStyle(root).borderRadius })
    }
    // The observer reports once as soon as it starts observing, which gives the first measurement;
    // until then the column is an empty rectangle at the corner.
    const observer = new ResizeObserver(measure)
    observer.observe(root)
    // The column can move while its own size stays the same, for instance when the window gets
    // wider, so the document is watched as well.
    observer.observe(document.documentElement)
    return () => observer.disconnect()
  }, [])
  return column
}

import { lifecycle, Sound } from '#platform'
import { LogUtil } from './LogUtil.ts'

const urlOf = (name: string) => `${import.meta.env.BASE_URL}sounds/${name}.mp3`

/** Has sounds at hand before something moves: the first one of all would make it stop for a moment. */
export function prepareSounds(...names: string[]): void {
  for (const name of names) Sound.prepare(urlOf(name))
}

/** One of the app's own short sounds, by its file's base name. Several may be heard at a time, none in the background. */
export function playSound(name: string): void {
  if (lifecycle.state() === 'background') return
  const sound = new Sound({
    onState: (state) => state === 'completed' && sound.release(),
    onError(message) {
      LogUtil.error({ tag: 'playSound', msg: `${name}: ${message}` })
      sound.release()
    },
  })
  void sound.play(urlOf(name))
}

/** Where each moving picture stands still for those who want no motion; null where it then isn't shown at all. */
export const stillFrames = {
  slide: 38,
  energy: 58,
  slotmachine_idle: 0,
  slotmachine_open: null,
  lottery_click_me: 20,
  fireworks: null,
  score: 21,
}

export type AnimationName = keyof typeof stillFrames

const loaded = new Map<AnimationName, ReturnType<typeof load>>()

/** The player and a moving picture. Asked for ahead, the picture is there at once when its moment comes. */
export function loadAnimation(name: AnimationName): ReturnType<typeof load> {
  const known = loaded.get(name)
  if (known) return known
  const loading = load(name)
  loaded.set(name, loading)
  loading.catch(() => loaded.delete(name))
  return loading
}

/** What can't be had now is asked for again when its moment comes. */
export function prepareAnimations(...names: readonly AnimationName[]): void {
  for (const name of names) loadAnimation(name).catch(() => {})
}

async function load(name: AnimationName) {
  const [{ default: lottie }, { strFromU8, unzipSync }, answer] = await Promise.all([
    import('lottie-web/build/player/lottie_light'),
    import('fflate'),
    fetch(`${import.meta.env.BASE_URL}animations/${name}.zip`),
  ])
  if (!answer.ok) throw new Error(`The animation ${name} answers ${answer.status}`)
  const { 'data.json': data } = unzipSync(new Uint8Array(await answer.arrayBuffer()))
  return { lottie, json: strFromU8(data) }
}

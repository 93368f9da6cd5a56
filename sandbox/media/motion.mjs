/**
 * Moves the parts of a drawing that carry `data-move`, inside the browser's page: `u` runs from 0 to 1 over a film.
 * Every way is a circle: at 0 all stands as drawn, at 1 it stands there again, so a film begins as its cover and loops.
 */
export function installMotion() {
  const wave = (u, times, from = 0) =>
    Math.sin(2 * Math.PI * (times * u + from)) - Math.sin(2 * Math.PI * from)
  const soft = (u) => u * u * (3 - 2 * u)

  const ways = {
    sway: (u, [angle, x, y, times]) => ({ transform: `rotate(${angle * wave(u, times)} ${x} ${y})` }),
    spin: (u, [angle, x, y]) => ({ transform: `rotate(${angle * u} ${x} ${y})` }),
    bob: (u, [x, y, times]) => ({
      transform: `translate(${x * wave(u, times)} ${(y * (1 - Math.cos(2 * Math.PI * times * u))) / 2})`,
    }),
    glow: (u, [depth, times, from = 0]) => ({
      opacity: Math.min(
        1,
        1 - depth * (0.5 - 0.5 * Math.cos(2 * Math.PI * times * u) + from * wave(u, 1) * 0.3),
      ),
    }),
    // Light on water: a streak grows and shrinks around the middle of the path.
    gleam: (u, [x, times, from]) => ({
      transform: `translate(${x} 0) scale(${1 + 0.22 * wave(u, times, from)} 1) translate(${-x} 0)`,
      opacity: Math.min(1, 1 - 0.3 * Math.abs(wave(u, times, from))),
    }),
    // Drifts away; a twin arrives from where it came. Each pair changes over at its own moment.
    drift: (u, [x, y], twin, order) => {
      const there = soft(Math.min(1, Math.max(0, (u - 0.05 - ((order * 0.37) % 0.7)) / 0.22)))
      return {
        transform: `translate(${x * (u - twin)} ${y * (u - twin)})`,
        opacity: twin ? there : 1 - there,
      }
    },
    push: (u, [size, x, y]) => ({
      transform: `translate(${x} ${y}) scale(${1 + (size * (1 - Math.cos(2 * Math.PI * u))) / 2}) translate(${-x} ${-y})`,
    }),
  }

  const parts = []
  for (const node of document.querySelectorAll('[data-move]')) {
    const [way, ...numbers] = node.dataset.move.split(' ')
    const values = numbers.map(Number)
    if (way === 'drift') {
      const twin = node.cloneNode(true)
      node.before(twin)
      parts.push([twin, ways.drift, values, 1, parts.length])
    }
    parts.push([node, ways[way], values, 0, parts.length - (way === 'drift' ? 1 : 0)])
  }
  window.showAt = (u) => {
    for (const [node, way, values, ...pair] of parts)
      for (const [name, value] of Object.entries(way(u, values, ...pair))) node.setAttribute(name, value)
  }
}

// A small synthesizer: the tunes of the films, the chimes under the voices, the sounds of the app.

export const rate = 44100
const semitones = [0, 2, 4, 5, 7, 9, 11]
/** The tone of a major scale: step 0 is the root, 7 the octave. */
const tone = (root, step) => root * 2 ** (Math.floor(step / 7) + semitones[((step % 7) + 7) % 7] / 12)
const turn = (freq, t) => Math.sin(2 * Math.PI * freq * t)

function noise(seed) {
  let n = seed
  return () => {
    n = (Math.imul(n, 1664525) + 1013904223) | 0
    return n / 2147483648
  }
}

/** Each instrument answers the sample at a time after the stroke. */
const instruments = {
  bell: (freq) => (t) =>
    turn(freq, t) * Math.exp(-3 * t) +
    0.3 * turn(freq * 2, t) * Math.exp(-4.5 * t) +
    0.16 * turn(freq * 3.01, t) * Math.exp(-7 * t) +
    0.07 * turn(freq * 5.4, t) * Math.exp(-14 * t),
  flute: (freq) => (t) =>
    Math.min(1, t * 18) *
    Math.exp(-1.5 * t) *
    (turn(freq * (1 + 0.0016 * turn(5.2, t)), t) + 0.2 * turn(freq * 2, t) + 0.07 * turn(freq * 3, t)),
  guitar: (freq) => {
    const random = noise(7 + Math.round(freq))
    const string = Float32Array.from({ length: Math.round(rate / freq) }, random)
    let i = 0
    return () => {
      const next = (i + 1) % string.length
      const value = string[i]
      string[i] = 0.4985 * (string[i] + string[next])
      i = next
      return value * 0.9
    }
  },
  pad: (freq) => (t) =>
    Math.min(1, t * 2.2) *
    Math.exp(-0.9 * t) *
    (turn(freq * 0.998, t) + turn(freq * 1.002, t) + 0.24 * turn(freq * 2, t) + 0.08 * turn(freq * 3, t)),
  bass: (freq) => (t) =>
    Math.min(1, t * 60) * Math.exp(-2.4 * t) * (turn(freq, t) + 0.35 * turn(freq * 2, t)),
  kick: () => (t) => Math.exp(-13 * t) * Math.sin(2 * Math.PI * (48 * t + 5 * (1 - Math.exp(-26 * t)))),
  brush: (colour) => {
    const random = noise(99)
    let before = 0
    return (t) => {
      const now = random()
      const high = now - before
      before = now
      return high * Math.exp(-colour * t)
    }
  },
  /** A tone that slides, for the sounds of things. */
  slide: ([from, to, time]) => {
    let phase = 0
    return (t) => {
      phase += (from * (to / from) ** Math.min(1, t / time)) / rate
      return Math.sin(2 * Math.PI * phase) * Math.min(1, t * 200) * Math.exp((-3.2 / time) * t)
    }
  },
}

/** A piece of tape. As a loop, what rings on over its end is heard at its beginning. */
export class Tape {
  constructor(seconds, loop = false) {
    this.samples = new Float32Array(Math.round(seconds * rate))
    this.loop = loop
  }
  play(instrument, pitch, at, gain = 1, seconds = 2.4) {
    const { samples } = this
    const sound = instruments[instrument](pitch)
    const start = Math.round(at * rate)
    const length = Math.round(seconds * rate)
    for (let i = 0; i < length; i++) {
      const place = start + i
      if (place >= samples.length && !this.loop) return
      samples[place % samples.length] += gain * Math.min(1, (length - i) / 800) * sound(i / rate)
    }
  }
  /** A room around the sound. */
  room(wet = 0.22) {
    const dry = this.samples.slice()
    const rounds = this.loop ? 2 : 1
    for (const [delay, back] of [
      [0.0297, 0.72],
      [0.0371, 0.7],
      [0.0411, 0.68],
      [0.0437, 0.66],
    ]) {
      const length = Math.round(delay * rate)
      const line = new Float32Array(length)
      let dull = 0
      for (let i = 0; i < dry.length * rounds; i++) {
        const place = i % dry.length
        const heard = line[i % length]
        dull += 0.45 * (heard - dull)
        line[i % length] = dry[place] + back * dull
        if (i >= dry.length * (rounds - 1)) this.samples[place] += heard * wet * 0.4
      }
    }
    return this
  }
  /** Brings the loudest sample to `peak`, after bending down what stands out more than `crest` times. */
  level(peak = 0.8, crest = 5) {
    const { samples } = this
    const square = samples.reduce((sum, v) => sum + v * v, 0) / samples.length
    const usual = Math.sqrt(square) * crest || 1
    let top = 1e-9
    for (let i = 0; i < samples.length; i++) {
      samples[i] = Math.tanh(samples[i] / usual)
      top = Math.max(top, Math.abs(samples[i]))
    }
    for (let i = 0; i < samples.length; i++) samples[i] *= peak / top
    return this
  }
  wav() {
    const { samples } = this
    const data = Buffer.alloc(44 + samples.length * 2)
    data.write('RIFF', 0)
    data.writeUInt32LE(36 + samples.length * 2, 4)
    data.write('WAVEfmt ', 8)
    data.writeUInt32LE(16, 16)
    data.writeUInt16LE(1, 20)
    data.writeUInt16LE(1, 22)
    data.writeUInt32LE(rate, 24)
    data.writeUInt32LE(rate * 2, 28)
    data.writeUInt16LE(2, 32)
    data.writeUInt16LE(16, 34)
    data.write('data', 36)
    data.writeUInt32LE(samples.length * 2, 40)
    samples.forEach((v, i) => {
      data.writeInt16LE(Math.round(Math.max(-1, Math.min(1, v)) * 32767), 44 + i * 2)
    })
    return data
  }
}

// How each star sounds: root, chords (one a bar), who leads, and the melody in eighths; `.` holds the tone.
const bands = {
  lanlan: {
    root: 220,
    chords: [0, 5, 3, 4, 0],
    lead: 'bell',
    melody: '7.9.b.9. c.b.9.7. a.9.7.5. 8.7.4... 9.b.e...',
  },
  youqing: {
    root: 261.6,
    chords: [0, 3, 5, 4, 0],
    lead: 'bell',
    melody: '97979b.. aca97... 97579.7. 8.9.b... 7.9.e...',
  },
  motang: {
    root: 196,
    chords: [5, 3, 0, 4, 5],
    lead: 'flute',
    melody: 'c...9.b. a.7.c... b...9.7. 8.9.b... c.b.9...',
  },
  yanzhou: {
    root: 207.7,
    chords: [0, 2, 3, 4, 0],
    lead: 'flute',
    melody: '4...7... 9...b... a...7.9. 8....... 7.......',
  },
  shuoye: {
    root: 164.8,
    chords: [0, 4, 5, 3, 0],
    lead: 'guitar',
    melody: '7.77b.97 8.b.8.7. 9.99c.b9 a.9.7.5. 7.9.b.e.',
  },
  maiyu: {
    root: 246.9,
    chords: [0, 3, 0, 4, 0],
    lead: 'guitar',
    melody: '4.7.9.7. a.9.7.5. 4.7.9.b. 8.7.8... 7.4.7...',
  },
}

/** The star's tune, two seconds a bar. `mood` is stage (drums), song or call (a music box). */
export function tune(star, mood, seconds) {
  const { root, chords, lead, melody } = bands[star]
  const tape = new Tape(seconds, true)
  const bars = seconds / 2
  const steps = [...melody.replaceAll(' ', '')]
  for (let bar = 0; bar < bars; bar++) {
    const start = bar * 2
    const chord = chords[bar]
    for (const step of [0, 2, 4]) tape.play('pad', tone(root, chord + step), start, 0.12, 2.6)
    tape.play('bass', tone(root / 2, chord), start, 0.42, 1.6)
    if (mood !== 'call') tape.play('bass', tone(root / 2, chord), start + 1.25, 0.3, 0.8)
    for (let i = 0; i < 8; i++) {
      const at = start + i / 4
      const arpeggio = [0, 2, 4, 7, 4, 2, 4, 2][i]
      if (mood !== 'stage' || i % 2)
        tape.play(mood === 'call' ? 'bell' : 'guitar', tone(root * 2, chord + arpeggio), at, 0.13, 1.2)
      const step = steps[bar * 8 + i]
      if (step !== '.')
        tape.play(mood === 'call' ? 'bell' : lead, tone(root * 2, Number.parseInt(step, 16) - 7), at, 0.46, 2)
      if (mood === 'stage') {
        if (i % 4 === 0) tape.play('kick', 0, at, 0.8, 0.35)
        if (i % 4 === 2) tape.play('brush', 26, at, 0.2, 0.2)
        tape.play('brush', 70, at, i % 2 ? 0.09 : 0.05, 0.08)
      }
    }
  }
  return tape.room(mood === 'stage' ? 0.3 : 0.4).level(0.75)
}

/** A quiet music box under a voice. */
export function lullaby(star, seconds) {
  const { root, chords, melody } = bands[star]
  const tape = new Tape(seconds)
  const steps = [...melody.replaceAll(' ', '')]
  for (let i = 0; i * 0.3 < seconds - 1.2; i++) {
    const step = steps[i % 32]
    if (step !== '.') tape.play('bell', tone(root * 2, Number.parseInt(step, 16) - 7), i * 0.3, 0.3, 2.4)
    if (i % 8 === 0)
      for (const third of [0, 2, 4])
        tape.play('pad', tone(root, chords[(i / 8) % 4] + third), i * 0.3, 0.1, 3)
  }
  return tape.room(0.5)
}

const chime = (tape, steps, gap, gain = 0.5, root = 523.25) =>
  steps.forEach((step, i) => {
    tape.play('bell', tone(root, step), i * gap, gain, 1.4)
  })
const sound = (seconds, draw) => {
  const tape = new Tape(seconds)
  draw(tape)
  return tape.room(0.25).level(0.7)
}

/** The sounds of the app, by file name. */
export const sounds = {
  // A reward arrives at its balance.
  shop_audio_reached: sound(0.9, (tape) => chime(tape, [4, 7, 9], 0.07)),
  // A reward bursts into pieces, which then fly off.
  shop_audio_exploded: sound(1.5, (tape) => {
    tape.play('slide', [160, 620, 0.16], 0, 0.5, 0.3)
    tape.play('brush', 12, 0.12, 0.35, 0.5)
    for (let i = 0; i < 9; i++)
      tape.play('bell', tone(1046.5, [0, 4, 2, 7, 4, 9, 7, 11, 9][i]), 0.14 + i * 0.075, 0.22, 0.7)
  }),
  // Energy given to a star.
  energyvote: sound(1.4, (tape) => {
    tape.play('slide', [330, 990, 0.4], 0, 0.22, 0.5)
    for (const [i, step] of [0, 2, 4, 7].entries())
      tape.play('bell', tone(523.25, step), 0.3 + i * 0.05, 0.4, 1.1)
  }),
  lottery_click_button: sound(0.3, (tape) => {
    tape.play('slide', [420, 250, 0.07], 0, 0.7, 0.14)
    tape.play('bell', 1046.5, 0.02, 0.16, 0.26)
  }),
  lottery_click_slotbox: sound(0.4, (tape) => {
    tape.play('slide', [300, 540, 0.08], 0, 0.6, 0.14)
    tape.play('slide', [380, 700, 0.08], 0.11, 0.5, 0.14)
  }),
  // The lights of the machine go on, one after the other.
  lottery_unlock_slotmachine: sound(1.7, (tape) => {
    for (let i = 0; i < 8; i++) tape.play('slide', [400 + i * 60, 470 + i * 60, 0.05], i * 0.09, 0.3, 0.1)
    for (const step of [0, 4, 7, 9]) tape.play('bell', tone(523.25, step), 0.78, 0.35, 0.9)
  }),
  // A box opens: the lid pops, then a small fanfare.
  lottery_slotbox_open: sound(1.8, (tape) => {
    tape.play('slide', [140, 460, 0.1], 0, 0.7, 0.2)
    tape.play('brush', 30, 0.08, 0.25, 0.2)
    for (const [i, step] of [4, 7, 9, 11].entries())
      tape.play('bell', tone(523.25, step), 0.18 + i * 0.1, 0.42, 1.2)
    tape.play('bell', tone(1046.5, 7), 0.62, 0.3, 1.1)
  }),
}

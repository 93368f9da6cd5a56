// What the sandbox's mall, lottery and community show beside the stars: toys, goods, rewards, fans' pictures.
import first from '../../tools/look/drawings/first.mjs'
import lottery from '../../tools/look/drawings/lottery.mjs'
import { box, glint, icon, oval, polygon, star, turn } from '../../tools/look/pen.mjs'
import { scene, stars, times } from '../../tools/look/portraits.mjs'

const of = (id, time) => {
  const found = stars.find((one) => one.id === id)
  return time ? times[time](found) : found
}
const dark = '#3A2A78'

// ---- toys: a hood gives each its name, and each is the little companion of one star ----

const standing =
  'M36 60C24 62 15 71 18 76C20 80 25 79 30 76C30 82 28 86 28 90C28 94 32 95 37 95C43 95 47 95 50 92C53 95 57 95 63 95C68 95 72 94 72 90C72 86 70 82 70 76C75 79 80 80 82 76C85 71 76 62 64 60z'
const leaping =
  'M36 62C26 66 16 62 11 58C5 54 0 61 5 66C12 74 22 77 31 76C30 80 25 83 21 87C17 92 22 99 28 97C36 95 44 90 50 90C56 90 64 95 72 97C78 99 83 92 79 87C75 83 70 80 69 76C78 77 88 74 95 66C100 61 95 54 89 58C84 62 74 66 64 62z'

const toy =
  (body, hood, worn = () => {}) =>
  ({ leaps = false } = {}) =>
    icon([400], [100], (pen) => {
      if (!leaps) pen.ground(50, 95, 30, 5)
      pen.form(leaps ? leaping : standing, body, { fine: 0.7 })
      hood(pen)
      pen.form(oval(50, 43, 26.5, 21), 'milk', { fine: 0.8, shade: 0.3 })
      if (leaps) pen.line('M36 46q4-5.5 8 0M56 46q4-5.5 8 0', dark, 2.6)
      else pen.flat(oval(40, 44, 3, 4) + oval(60, 44, 3, 4), dark)
      pen.flat(oval(33.5, 52, 4.5, 3) + oval(66.5, 52, 4.5, 3), '#FFABCA')
      if (leaps) pen.flat('M45.5 50h9c0 6.5-9 6.5-9 0z', dark)
      else pen.line('M47 50q3 3.5 6 0', dark, 2)
      worn(pen)
    })

const toys = {
  'toy-star': toy('violet', (pen) => pen.form(star(50, 41, 45, 0, 0.69, 0.3, 0.22), 'honey')),
  'toy-bun': toy(
    'rose',
    (pen) => {
      pen.form(oval(22, 14, 13), 'violet', { fine: 0.7 })
      pen.form(oval(78, 14, 13), 'violet', { fine: 0.7 })
      pen.form(oval(50, 42, 38, 35), 'violet')
    },
    (pen) => {
      pen.line('M13 40C12-4 88-4 87 40', '#FFD98A', 5)
      pen.form(oval(12, 46, 8, 12), 'honey', { fine: 0.6 })
      pen.form(oval(88, 46, 8, 12), 'honey', { fine: 0.6 })
    },
  ),
  'toy-camellia': toy(
    'violet',
    (pen) => {
      for (let i = 0; i < 5; i++) pen.form(turn(oval(50, 18, 18, 17), i * 72, 50, 42), 'rose', { fine: 0.8 })
      pen.form(oval(50, 42, 30, 26), 'rose', { fine: 0.6, light: 0 })
    },
    (pen) => pen.flat(star(71, 20, 7), '#FFE08A'),
  ),
  'toy-moon': toy(
    'deep',
    (pen) => {
      pen.form(oval(50, 41, 39, 37), 'sky')
      pen.flat(oval(27, 18, 4) + oval(72, 14, 5) + oval(82, 28, 3), '#FFFFFF55')
    },
    (pen) => {
      pen.raw(
        '<g fill="#fff" fill-opacity=".25" stroke="#E0A040" stroke-width="2"><circle cx="39.5" cy="44" r="8.5"/><circle cx="60.5" cy="44" r="8.5"/><path d="M48 43q2-2 4 0"/></g>',
      )
    },
  ),
  'toy-wolf': toy(
    'violet',
    (pen) => {
      pen.form(
        polygon([
          [12, 2, 6],
          [40, 14, 8],
          [16, 42, 8],
        ]),
        'mist',
        { fine: 0.7 },
      )
      pen.form(
        polygon([
          [88, 2, 6],
          [84, 42, 8],
          [60, 14, 8],
        ]),
        'mist',
        { fine: 0.7 },
      )
      pen.form(
        'M50 8C74 8 88 22 88 42C88 50 92 54 96 58C88 60 84 60 80 58C74 70 62 77 50 77C38 77 26 70 20 58C16 60 12 60 4 58C8 54 12 50 12 42C12 22 26 8 50 8z',
        'mist',
      )
    },
    (pen) => pen.form(star(50, 16, 8), 'honey', { fine: 0.4 }),
  ),
  'toy-cloud': toy(
    'sky',
    (pen) => {
      for (const [x, y, r] of [
        [20, 50, 15],
        [80, 50, 15],
        [18, 30, 15],
        [82, 30, 15],
        [35, 15, 15],
        [65, 15, 15],
      ])
        pen.form(oval(x, y, r), 'milk', { fine: 0.7 })
      pen.form(oval(50, 42, 34, 32), 'milk', { fine: 0.6, light: 0, shade: 0.2 })
    },
    (pen) => {
      pen.form('M60 8C66 0 78 2 82 8C74 16 64 16 60 8z', 'sky', { fine: 0.5 })
      pen.flat('M60 7L53 9L60 11z', '#FFA24A')
    },
  ),
}

// ---- composing ----

/** A picture within a picture: its names stay its own. */
const place = (svg, x, y, w, h = w, angle = 0) =>
  `<image href="data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}" x="${x}" y="${y}" width="${w}" height="${h}"${angle ? ` transform="rotate(${angle} ${x + w / 2} ${y + h / 2})"` : ''}/>`
const sheet = (w, h, content) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}">${content}</svg>\n`
const crop = (svg, [x, y, w, h]) =>
  sheet(w, h, `<svg x="${-x}" y="${-y}"${svg.slice(svg.indexOf('<svg') + 4)}`)
const fade = (id, colours, way = 'x2="0" y2="1"') =>
  `<linearGradient id="${id}" ${way}>${colours.map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`).join('')}</linearGradient>`
const glints = (points, colour = '#fff') =>
  `<path d="${points.map((point) => glint(...point)).join('')}" fill="${colour}"/>`

/** Each toy as it stands, and as it leaps into the air. */
const allToys = Object.fromEntries(
  Object.entries(toys).flatMap(([name, draw]) => [
    [name, draw()],
    [
      `${name}-jump`,
      sheet(
        100,
        100,
        `<ellipse cx="50" cy="96" rx="19" ry="3" fill="#7A5CE0" opacity=".22"/><path d="M16 84v7M84 84v7M8 78v5M92 78v5" stroke="#B99CF6" stroke-width="2.2" stroke-linecap="round"/>${place(draw({ leaps: true }), 6, 1, 88, 88, -7)}`,
      ),
    ],
  ]),
)

// ---- goods: 5:4, each on a tint of the house ----

const goods = (tint, deep, draw) => {
  const thing = typeof draw === 'string' ? draw : icon([460], [100], draw)
  return sheet(
    750,
    600,
    `<defs>${fade('a', [tint, '#FFFFFF'])}<radialGradient id="b"><stop stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs><path d="M0 0H750V600H0z" fill="${tint}"/><circle cx="375" cy="270" r="300" fill="url(#b)"/><path d="M0 470q94-36 188 0t188 0t188 0t188 0V600H0z" fill="${deep}" opacity=".28"/><path d="M-60 520q94-30 188 0t188 0t188 0t188 0t188 0V600H0z" fill="${deep}" opacity=".3"/>${glints(
      [
        [120, 150, 18],
        [640, 110, 24],
        [612, 330, 13],
      ],
      deep,
    )}${place(thing, 145, 62, 460)}`,
  )
}
const badge = (id) =>
  icon([460], [100], (pen) => {
    pen.ground(50, 94, 38, 5)
    pen.flat(oval(51, 51, 43), '#6450D0')
    pen.form(oval(50, 48, 43), 'milk')
    pen.define(`<clipPath id="Z"><path d="${oval(50, 48, 37)}"/></clipPath>`)
    pen.raw(`<g clip-path="url(#Z)">${place(scene(of(id), 'avatar'), 12, 10, 76)}</g>`)
    pen.raw(
      `<path d="M20 34C26 19 38 12 52 12" fill="none" stroke="#fff" stroke-width="3.4" stroke-linecap="round" opacity=".75"/>`,
    )
  })

const cup = (pen) => {
  pen.ground(46, 92, 38, 6)
  pen.raw(
    '<path d="M74 46C98 42 98 76 72 72" fill="none" stroke="#7E66E2" stroke-width="9" stroke-linecap="round"/><path d="M75 44C96 41 96 72 74 70" fill="none" stroke="#B79CFA" stroke-width="3" stroke-linecap="round"/>',
  )
  const body = pen.form('M14 34H78L75 78C74 87 68 92 60 92H32C24 92 18 87 17 78z', 'violet', {
    inside: '<path d="M0 72q10-6 20 0t20 0t20 0t20 0t20 0V100H0z" fill="#fff" opacity=".3"/>',
  })
  pen.flat(oval(46, 34, 32, 7), '#F7F1FF')
  pen.flat(oval(46, 35.5, 28, 5), '#FFC27A')
  pen.form(star(46, 62, 15), 'honey', { fine: 0.5, on: body })
  pen.line('M36 22q-5-6 0-11M52 20q-5-7 0-13', '#D9C8FB', 3)
}
const lamp = (pen) => {
  pen.ground(50, 93, 36, 6, '#FF8A2A')
  pen.define(
    '<radialGradient id="Y"><stop stop-color="#FFE9A0" stop-opacity=".95"/><stop offset="1" stop-color="#FFE9A0" stop-opacity="0"/></radialGradient>',
  )
  pen.raw('<circle cx="50" cy="29" r="34" fill="url(#Y)"/>')
  pen.form(
    polygon([
      [39, 38, 3],
      [61, 38, 3],
      [68, 86, 6],
      [32, 86, 6],
    ]),
    'milk',
    { inside: `<path d="M28 48L72 56V66L28 58zM28 70L72 78V90L28 82z" fill="${pen.fill('rose')}"/>` },
  )
  pen.form(box(40, 20, 20, 20, 5), 'honey', { fine: 0.6 })
  pen.form('M34 22C34 11 41 5 50 5C59 5 66 11 66 22C66 24 65 25 63 25H37C35 25 34 24 34 22z', 'violet', {
    fine: 0.8,
  })
  pen.form(box(35, 37, 30, 7, 3.5), 'violet', { fine: 0.6 })
  pen.form(box(22, 82, 56, 11, 5.5), 'violet', { fine: 0.8 })
}
const gull = (pen) => {
  pen.ground(50, 92, 38, 6, '#5B8AF0')
  pen.form(oval(36, 90, 9, 5), 'honey', { fine: 0.5 })
  pen.form(oval(60, 90, 9, 5), 'honey', { fine: 0.5 })
  const body = pen.form(
    'M48 12C72 12 88 34 88 58C88 78 72 90 48 90C24 90 8 78 8 58C8 34 24 12 48 12z',
    'milk',
  )
  pen.form('M70 46C90 44 98 58 94 72C90 82 76 80 70 72z', 'sky', { fine: 0.7, on: body })
  pen.form('M26 46C6 44-2 58 3 72C7 82 20 80 26 72z', 'sky', { fine: 0.7, on: body })
  pen.flat(oval(36, 42, 3.6, 4.6) + oval(60, 42, 3.6, 4.6), dark)
  pen.flat(oval(27, 52, 6, 4) + oval(69, 52, 6, 4), '#FFABCA')
  pen.form('M40 50C44 46 52 46 56 50C54 57 42 57 40 50z', 'honey', { fine: 0.4 })
  pen.form(star(48, 73, 9), 'violet', { fine: 0.5, on: body })
}
const lightstick = (pen) => {
  pen.ground(50, 94, 26, 5)
  pen.define(
    '<radialGradient id="Y"><stop stop-color="#F2B8FF" stop-opacity=".9"/><stop offset="1" stop-color="#F2B8FF" stop-opacity="0"/></radialGradient>',
  )
  pen.raw('<circle cx="50" cy="32" r="42" fill="url(#Y)"/>')
  pen.form(box(42, 54, 16, 40, 7), 'violet')
  pen.form(box(34, 50, 32, 11, 5.5), 'milk', { fine: 0.6 })
  const dome = pen.form(oval(50, 30, 25), 'rose', { shade: 0.3 })
  pen.form(star(50, 31, 17), 'honey', { fine: 0.5, on: dome })
  pen.flat(oval(50, 72, 3.4), '#FFE08A')
}

const allGoods = {
  'goods-cup': goods('#F4EFFD', '#B99CF6', cup),
  'goods-lamp': goods('#FFF3DC', '#FFC27A', lamp),
  'goods-gull': goods('#EAF6FF', '#8FC4FA', gull),
  'goods-lightstick': goods('#FFEDF3', '#FF9DC0', lightstick),
  'goods-badge-lanlan': goods('#F4EFFD', '#B99CF6', badge('lanlan')),
  'goods-badge-motang': goods('#FFEDF3', '#FF9DC0', badge('motang')),
  'goods-badge-yanzhou': goods('#EAF6FF', '#8FC4FA', badge('yanzhou')),
  'goods-badge-shuoye': goods('#FFF3DC', '#FFC27A', badge('shuoye')),
}

// ---- welfare: 310 × 128 on the page, whose lowest 30 lie under a strip ----

const drop = icon([100], [100], first.mine_energy_ic[1])
const gift = icon([200], [100], first.icon_gift[1])
const card = icon([172, 198], [86, 99], lottery.img_card[1])
const photo = (id, x, y, angle) =>
  `<g transform="rotate(${angle} ${x + 62} ${y + 84})"><rect x="${x + 3}" y="${y + 8}" width="124" height="168" rx="10" fill="#3F1F8A" opacity=".28"/><rect x="${x}" y="${y}" width="124" height="168" rx="10" fill="#fff"/>${place(scene(of(id), 'portrait'), x + 8, y + 8, 108, 144)}<path d="M${x + 56} ${y + 140}q8-22 12-4t12-8t10 4t14-8" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round"/></g>`
const ticket = (x, y, angle) =>
  `<g transform="translate(${x} ${y}) rotate(${angle})"><path d="M16 8H314C322 8 328 14 328 22V58A18 18 0 00328 94V130C328 138 322 144 314 144H16C8 144 2 138 2 130V94A18 18 0 002 58V22C2 14 8 8 16 8z" transform="translate(4 8)" fill="#3F1F8A" opacity=".3"/><path d="M14 0H316C324 0 330 6 330 14V52A18 18 0 00330 88V126C330 134 324 140 316 140H14C6 140 0 134 0 126V88A18 18 0 000 52V14C0 6 6 0 14 0z" fill="#FFF8EC"/><clipPath id="T"><rect x="14" y="12" width="208" height="116" rx="8"/></clipPath><g clip-path="url(#T)">${place(scene(of('shuoye'), 'video'), 14, 12, 208, 117)}</g><path d="M240 10V130" stroke="#D9B98A" stroke-width="3" stroke-dasharray="1 9" stroke-linecap="round"/><path d="${star(284, 54, 26)}" fill="#FFBE44"/><path d="M262 98H306M270 112H298" stroke="#E7C79A" stroke-width="6" stroke-linecap="round"/></g>`
const welfare = (colours, content) =>
  sheet(
    750,
    310,
    `<defs>${fade('a', colours, 'x2="1" y2="1"')}</defs><path d="M0 0H750V310H0z" fill="url(#a)"/><path d="M0 236q94-40 188 0t188 0t188 0t188 0V310H0z" fill="#fff" opacity=".16"/><path d="M-60 264q94-34 188 0t188 0t188 0t188 0t188 0V310H0z" fill="#fff" opacity=".18"/>${glints(
      [
        [60, 60, 16],
        [690, 54, 20],
        [640, 180, 10],
        [118, 170, 9],
      ],
    )}${content}`,
  )

const allWelfare = {
  'welfare-cards': welfare(
    ['#FFD2E2', '#D9A2F5', '#8C7BEA'],
    place(card, 206, 50, 139, 160, -12) + place(card, 405, 50, 139, 160, 12) + place(card, 292, 22, 166, 191),
  ),
  'welfare-photos': welfare(
    ['#CE85F2', '#7373E6'],
    photo('youqing', 180, 36, -14) + photo('yanzhou', 446, 36, 14) + photo('lanlan', 313, 22, 0),
  ),
  'welfare-ticket': welfare(['#FFC27A', '#F2708E', '#8B4BC0'], ticket(214, 54, -5)),
  'welfare-energy': welfare(
    ['#FFE7A6', '#FFB36A'],
    place(gift, 286, 30, 180) +
      place(drop, 168, 100, 96, 96, -10) +
      place(drop, 486, 88, 112, 112, 10) +
      place(drop, 236, 30, 62) +
      place(drop, 458, 22, 54),
  ),
}

// ---- energy for coins: square tiles, whose lowest quarter lies under the price ----

const pile = (drops) =>
  sheet(
    360,
    360,
    `<defs>${fade('a', ['#FFE9B0', '#FFF8E8'])}</defs><path d="M0 0H360V360H0z" fill="url(#a)"/><circle cx="180" cy="140" r="130" fill="#fff" opacity=".6"/>${glints(
      [
        [50, 56, 14],
        [312, 44, 18],
        [316, 236, 10],
      ],
      '#FFBE44',
    )}${drops.map(([x, y, w, angle]) => place(drop, x, y, w, w, angle)).join('')}`,
  )
const allEnergy = {
  'energy-1': pile([[106, 56, 148]]),
  'energy-2': pile([
    [62, 84, 124, -12],
    [172, 52, 138, 10],
  ]),
  'energy-3': pile([
    [44, 92, 112, -14],
    [204, 92, 112, 14],
    [112, 40, 136],
  ]),
  'energy-4': pile([
    [30, 106, 98, -16],
    [232, 106, 98, 16],
    [76, 34, 104, -8],
    [182, 34, 104, 8],
    [118, 84, 124],
  ]),
}

// ---- labels: on the pictures of goods ----

const label = (text, colours) =>
  sheet(
    32,
    15,
    `<defs>${fade('a', colours, '')}</defs><rect width="32" height="15" rx="7.5" fill="url(#a)"/><text x="16" y="11" text-anchor="middle" font-family="Noto Sans CJK SC" font-size="9.5" font-weight="700" fill="#fff">${text}</text>`,
  )
const labels = {
  'label-new': label('新品', ['#CE85F2', '#7373E6']),
  'label-hot': label('热卖', ['#F796AC', '#FF7A80']),
}

// ---- posts: what fans photograph ----

const shelf = sheet(
  780,
  585,
  `<defs>${fade('a', ['#F7EEFF', '#E2D2FB'])}${fade('b', ['#D9A87A', '#B97C52'])}</defs><path d="M0 0H780V585H0z" fill="url(#a)"/><path d="M0 258H780V284H0z" fill="url(#b)"/><path d="M0 284H780V296H0z" fill="#7A5CC8" opacity=".16"/><path d="M0 534H780V585H0z" fill="url(#b)"/>${Object.values(
    toys,
  )
    .map((one, i) => place(one(), 46 + (i % 3) * 238, i < 3 ? 54 : 330, 212))
    .join('')}`,
)
const windowSill = sheet(
  780,
  780,
  `<defs>${fade('a', ['#5A4396', '#3B2A72'])}${fade('b', ['#C98FE8', '#8C62CE'])}<clipPath id="w"><rect x="90" y="50" width="600" height="470" rx="24"/></clipPath></defs><path d="M0 0H780V780H0z" fill="url(#a)"/><g clip-path="url(#w)">${place(crop(scene(of('lanlan', 'night'), 'view'), [0, 270, 390, 306]), 90, 50, 600, 470)}</g><rect x="90" y="50" width="600" height="470" rx="24" fill="none" stroke="#F2E6FF" stroke-width="18"/><path d="M390 50V520" stroke="#F2E6FF" stroke-width="12"/><path d="M0 590H780V780H0z" fill="url(#b)"/><path d="M0 590H780V602H0z" fill="#fff" opacity=".4"/>${place(icon([300], [100], cup), 110, 400, 270)}${place(icon([300], [100], lamp), 420, 330, 340)}`,
)

const posts = {
  'post-lighthouse': crop(scene(of('lanlan'), 'view'), [0, 330, 390, 390]),
  'post-lanterns': crop(scene(of('motang'), 'view'), [0, 160, 390, 550]),
  'post-wheel': crop(scene(of('youqing', 'gold'), 'view'), [0, 372, 390, 340]),
  'post-balloons': crop(scene(of('maiyu', 'noon'), 'view'), [0, 180, 390, 530]),
  'post-sunset': crop(scene(of('shuoye', 'gold'), 'view'), [0, 424, 390, 292]),
  'post-concert': crop(scene(of('yanzhou'), 'video', 'fan'), [250, 30, 680, 510]),
  'post-toys': shelf,
  'post-window': windowSill,
}

// ---- the picture that an account brings along ----

const accounts = {
  'fan-avatar': sheet(
    100,
    100,
    `<defs>${fade('a', ['#FFE3EE', '#CDB6FA'])}</defs><path d="M0 0H100V100H0z" fill="url(#a)"/>${place(allToys['toy-star'], 4, 10, 92)}`,
  ),
}

// ---- the home tab's banners: a star's banner, with a title on its free half ----

const banner = (id, kind, title, x, size) =>
  scene(of(id), kind).replace(
    '</svg>',
    `<text x="${x}" y="50%" dominant-baseline="central" font-family="Noto Sans CJK SC" font-size="${size}" font-weight="700" fill="#fff" style="filter:drop-shadow(0 2px 8px #3A1F9A66)">${title}</text></svg>`,
  )
// The carousel cuts a little off the sides of its pictures.
const above = (id, title) => banner(id, 'banner', title, 57, 38.5)
const below = (id, title, kind = 'banner') => banner(id, kind, title, 44, 40.5)

const banners = {
  'banner-harbour': above('lanlan', '澜澜的晚安港湾'),
  'banner-song': above('youqing', '柚晴的七秒新歌'),
  'banner-lanterns': above('motang', '放灯节，写一盏灯'),
  'banner-reading': above('yanzhou', '砚舟的读书角'),
  'banner-call': below('shuoye', '今晚让朔野打给你'),
  'banner-wind': below('maiyu', '麦屿：顺风就唱歌'),
  'banner-lighthouse': below('lanlan', '把灯塔带回家', 'evening'),
}

// ---- the ad on the launch page ----

const ads = {
  'ad-toys': sheet(
    390,
    844,
    place(scene(of('lanlan'), 'sky'), -2, -4, 394, 852) +
      place(allToys['toy-bun'], 276, 610, 112) +
      place(allToys['toy-star'], 180, 574, 166),
  ),
}

const all = (drawings, width) => Object.entries(drawings).map(([name, svg]) => ({ name, svg, width }))

/** Everything drawn here: name, SVG, width in pixels. */
export const things = [
  ...all(allToys, 360),
  // The toy as it stands on the shelf of a fan who hasn't won it.
  ...all(allToys, 240).map(({ name, svg, ...toy }) => ({
    ...toy,
    name: `${name}-gray`,
    svg: svg.replace('<svg', '<svg style="filter:grayscale(1) brightness(.84) opacity(.55)"'),
  })),
  ...all(allGoods, 750),
  ...all(allWelfare, 750),
  ...all(allEnergy, 360),
  ...all(labels, 128),
  ...all(posts, 780),
  ...all(accounts, 240),
  ...all(banners, 750),
  ...all(ads, 780),
]

interface Page {
  title: string
  picture: string
  text: string[]
}

/** Pages on the web that banners lead to. */
export const pages: Record<string, Page> = {
  lanterns: {
    title: '放灯节 · 写一盏灯',
    picture: 'motang-view',
    text: [
      '今晚八点，墨棠在港口放灯。',
      '在社区发一条动态，写下想说的话，她会挑三盏，亲手点亮。',
      '飞得慢一点也没关系，风会等它。',
    ],
  },
  reading: {
    title: '砚舟的读书角',
    picture: 'yanzhou-view',
    text: [
      '这个月读的是一个人给灯塔写信的故事。',
      '读到第二百一十三页时停一停，那里折了一个角。',
      '每周日晚上九点，他会念一段给你听。',
    ],
  },
}

export function showPage({ title, picture, text }: Page): string {
  return `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { margin: 0; min-height: 100vh; color: #fff; font: 16px/28px system-ui, sans-serif; background: #1b1450 url(/~sandbox/media/${picture}.webp) center / cover }
  main { box-sizing: border-box; min-height: 100vh; padding: 40px 24px; display: flex; flex-direction: column; justify-content: flex-end; background: linear-gradient(#1b145000 45%, #1b1450cc) }
  h1 { margin: 0 0 12px; font-size: 24px; line-height: 34px }
  p { margin: 0 0 8px }
</style>
<main><h1>${title}</h1>${text.map((line) => `<p>${line}</p>`).join('')}</main>
</html>
`
}

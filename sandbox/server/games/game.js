// What every game of the harbour has: its frame, its score, and the way to the app around it.

const find = (id) => document.getElementById(id)

/** Posts to the app's channel of this name; in an ordinary browser there is none. */
const tell = (channel, message = '') => window[channel]?.postMessage(message)

/** `play` shows a round in the element it gets and resolves when the round is over. */
export function game({ title, toy, rule, play }) {
  document.title = title
  document.body.innerHTML = `
    <header><button id="close" aria-label="返回"></button><h1>${title}</h1><output id="score">0</output></header>
    <main>
      <div id="field"></div>
      <section id="panel"><div><img src="/~sandbox/media/${toy}.webp" alt=""><h2 id="headline">${title}</h2><p id="text">${rule}</p><button id="start">开始</button></div></section>
    </main>`
  let best = 0
  window.OnGetTeamInfo = (answer) => {
    const { starname, hightScore } = JSON.parse(answer).ret
    best = hightScore ?? 0
    if (starname) find('headline').textContent = `为${starname}打榜`
  }
  tell('GetTeamInfo')

  find('close').onclick = () => tell('CloseGame')
  find('start').onclick = async () => {
    let score = 0
    const add = (points) => {
      score += points
      find('score').textContent = score
    }
    add(0)
    find('panel').hidden = true
    await play(find('field'), add)
    find('field').replaceChildren()
    tell('PostGameResult', JSON.stringify({ score }))
    find('headline').textContent = `${score} 分`
    find('text').textContent = score > best ? '今天的新纪录，已经记到榜上啦' : `今天最好的一次是 ${best} 分`
    best = Math.max(best, score)
    find('start').textContent = '再来一次'
    find('panel').hidden = false
  }
}

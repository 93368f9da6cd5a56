// What every game of the harbour has: its frame, its score, and the way to the app around it.

const find = (id) => document.getElementById(id)
const recordKey = () => `record ${document.title}`

/** Asks the app on one of its channels. Null when it refuses, and in an ordinary browser, which has none. */
function ask(channel, message = '') {
  return new Promise((resolve) => {
    if (!window[channel]) return resolve(null)
    window[`On${channel}`] = (answer) => {
      try {
        const { code, ret = true } = JSON.parse(answer)
        resolve(code === '200' ? ret : null)
      } catch {
        resolve(null)
      }
    }
    window[channel].postMessage(typeof message === 'string' ? message : JSON.stringify(message))
  })
}

/** Shows the panel until one of its buttons is tapped, and answers which. */
function choose(headline, text, choices) {
  find('headline').textContent = headline
  find('text').textContent = text
  find('panel').hidden = false
  return new Promise((resolve) => {
    const buttons = Object.entries(choices).map(([name, label]) => {
      const button = document.createElement('button')
      button.textContent = label
      button.onclick = () => {
        find('panel').hidden = true
        resolve(name)
      }
      return button
    })
    find('choices').replaceChildren(...buttons)
  })
}

/** A round takes one power. Who has none left can buy it, or earn energy first. */
async function spendPower() {
  for (let text = '歇一会儿就回来，也可以现在补上。'; ; text = '能量不够了，先去攒一点吧。') {
    if (await ask('CostPower')) return true
    const power = await ask('GetPowerInfo')
    if (!power) return true
    const choice = await choose('体力用完了', text, {
      buy: `${power.unlock_money} 能量，再玩一次`,
      earn: '去攒能量',
      back: '不玩了',
    })
    if (choice === 'earn') await ask('OpenEnergyShop')
    if (choice !== 'buy') return false
    await ask('BuyPower')
  }
}

/** Ten seconds more, for an ad or a coin. */
async function buyTime(score) {
  const choice = await choose(`${score} 分`, '手感正好？再来十秒。', {
    ad: '看广告，接着玩',
    coin: '1 澄悦币，接着玩',
    end: '就到这里',
  })
  if (choice === 'ad') return (await ask('ShowAd'))?.result === '1'
  return choice === 'coin' && (await ask('CostMoney', { source: 'revive' }))?.result === 1
}

/**
 * `play` shows a round in the element it gets and resolves when the round is over; it is told its seconds. `prop` is the
 * id of the thing that doubles the points. A game with one also takes power and sells more time.
 */
export async function game({ title, toy, rule, play, prop = null }) {
  document.title = title
  document.body.innerHTML = `
    <header><button id="close" aria-label="返回"></button><h1>${title}</h1><output id="score">0</output></header>
    <main>
      <div id="field"></div>
      <section id="panel"><div><img src="/~sandbox/media/${toy}.webp" alt=""><h2 id="headline"></h2><p id="text"></p><div id="choices"></div></div></section>
    </main>`
  // A frame isn't told what the phone's bars cover.
  if ('CloseGame' in window) document.body.style.setProperty('--status-bar', '44px')
  find('close').onclick = () => void ask('CloseGame')

  let [headline, text, start] = [title, rule, '开始']
  let best = 0
  const hasShop = prop !== null && 'CostPower' in window
  const asked = ask('GetTeamInfo').then((team) => {
    best = team?.hightScore ?? 0
    if (team?.starname) headline = find('headline').textContent = `为${team.starname}打榜`
  })
  // A slow network keeps nobody from playing.
  const late = new Promise((resolve) => setTimeout(resolve, 1500))
  const props = hasShop ? await Promise.race([ask('GetPropInfo'), late]) : null
  let double = props?.find(({ id }) => id === prop)

  for (;;) {
    const offer = double && !double.is_have ? { buy: `${double.name} · ${double.unlock_money} 澄悦币` } : {}
    if ((await choose(headline, text, { start, ...offer })) === 'buy') {
      const bought = await ask('BuyProp', { id: prop })
      text = bought ? `${double.name}亮了，每颗星都算两份。` : '澄悦币不够，先玩一局吧。'
      double = bought ?? double
      continue
    }
    if (hasShop && !(await spendPower())) continue

    let score = 0
    const add = (points) => {
      score += double?.is_have ? 2 * points : points
      find('score').textContent = score
    }
    add(0)
    const round = async (seconds) => {
      await play(find('field'), add, seconds)
      find('field').replaceChildren()
    }
    await round(20)
    if (hasShop && (await buyTime(score))) await round(10)

    await asked
    void ask('PostGameResult', { score })
    headline = `${score} 分`
    text = score > best ? '今天的新纪录，已经记到榜上啦' : `今天最好的一次是 ${best} 分`
    best = Math.max(best, score)
    const record = Number(await ask('GetPrefs', { key: recordKey() }))
    if (record > score) text += `，最高纪录 ${record} 分`
    else void ask('SetPrefs', { key: recordKey(), value: String(score) })
    start = '再来一次'
  }
}

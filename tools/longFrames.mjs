/** How many of a hundred frames take more than 25 ms while something happens. */
export async function longFrames(page, act) {
  await page.evaluate(() => {
    window.frames = []
    let last = performance.now()
    const count = (now) => {
      window.frames?.push(now - last)
      last = now
      if (window.frames) requestAnimationFrame(count)
    }
    requestAnimationFrame(count)
  })
  await act()
  return page.evaluate(() => {
    const frames = window.frames.slice(1)
    window.frames = null
    return (frames.filter((length) => length > 25).length / frames.length) * 100
  })
}

/** The same while a finger drags a list by, so many times. */
export async function longScrollFrames(page, drags) {
  const session = await page.context().newCDPSession(page)
  return longFrames(page, async () => {
    for (let count = 0; count < drags; count++) {
      await drag(page, session)
      // The list glides on.
      await page.waitForTimeout(500)
    }
  })
}

/** The browser's own `synthesizeScrollGesture` moves no list when it has no window. */
async function drag(page, session) {
  const touch = (type, touchPoints) => session.send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', [{ x: 195, y: 640 }])
  for (let y = 620; y >= 200; y -= 30) {
    await touch('touchMove', [{ x: 195, y }])
    await page.waitForTimeout(14)
  }
  await touch('touchEnd', [])
}

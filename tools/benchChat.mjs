/** From the tap on a star to the first frame with its 300 lines, in milliseconds. The page shows the home tab. */
export async function benchChat(page) {
  await page.getByRole('button', { name: '澜澜私信' }).tap()
  // The page fetches all scripts under a dialog.
  const star = page.getByRole('button', { name: '澜澜' }).filter({ has: page.getByRole('time') })
  await star.waitFor()
  await page.waitForTimeout(1000)
  await page.evaluate(() => {
    window.chatOpened = new Promise((opened) => {
      const start = ({ timeStamp }) => {
        const look = () => {
          if (!document.querySelector('section p')) requestAnimationFrame(look)
          else requestAnimationFrame(() => setTimeout(() => opened(performance.now() - timeStamp)))
        }
        look()
      }
      addEventListener('click', start, { capture: true, once: true })
    })
  })
  await star.tap()
  return page.evaluate(() => window.chatOpened)
}

import { execFileSync } from 'node:child_process'
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { findChromium } from '../../tools/chromium.mjs'

/** Draws SVG in Chromium, which shows its filters right. */
export async function openRenderer() {
  const folder = mkdtempSync(join(tmpdir(), 'media-'))
  const browser = await chromium.launch({ executablePath: findChromium() })
  const idle = await Promise.all([0, 1, 2].map(() => browser.newPage()))

  /** The picture as PNG, `width` pixels wide; what isn't painted stays clear. */
  async function png(svg, width) {
    const [, w, h] = svg.match(/viewBox="0 0 ([\d.]+) ([\d.]+)"/)
    const height = Math.round((width * h) / w)
    const page = idle.pop()
    try {
      await page.setViewportSize({ width, height })
      await page.setContent(
        `<style>body{margin:0}svg{display:block;width:${width}px;height:${height}px}</style>${svg}`,
      )
      return await page.screenshot({ omitBackground: true })
    } finally {
      idle.push(page)
    }
  }

  async function webp(svg, width, file, quality = 90) {
    const source = join(folder, `${Math.random()}.png`)
    writeFileSync(source, await png(svg, width))
    execFileSync('cwebp', ['-quiet', '-q', quality, '-m', '6', '-sharp_yuv', source, '-o', file])
    rmSync(source)
  }

  return {
    folder,
    browser,
    png,
    webp,
    async close() {
      await browser.close()
      rmSync(folder, { recursive: true })
    },
  }
}

import { fileURLToPath } from 'node:url'
import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { sandbox } from './sandbox/plugin.ts'
import { findChromium } from './tools/chromium.mjs'

const here = fileURLToPath(new URL('.', import.meta.url))
const phone = { width: 390, height: 844 }

export default defineConfig({
  // The tests also load what lies beside the app.
  root: process.env.VITEST ? here : `${here}app`,
  publicDir: `${here}app/public`,
  plugins: [react(), sandbox()],
  server: { host: '127.0.0.1', port: 5173, fs: { allow: ['..'] } },
  preview: { host: '127.0.0.1', port: 4173 },
  optimizeDeps: {
    // Found only while a test runs, a library loaded on demand would make the page under test load anew.
    include: [
      'embla-carousel-react',
      'fflate',
      'hls.js/light',
      'js-md5',
      'lottie-web/build/player/lottie_light',
      'modern-screenshot',
      'qr',
      'qr/decode.js',
      'react-dom/client',
      'react-easy-crop',
      'virtua',
    ],
    // Its worker finds its wasm file beside the module, where it lies.
    exclude: ['@sqlite.org/sqlite-wasm'],
  },
  worker: { format: 'es', rolldownOptions: { checks: { bundlerTimings: false } } },
  build: {
    outDir: `${here}dist`,
    emptyOutDir: true,
    // The oldest web views that we promise.
    target: ['chrome109', 'ios16.4'],
    // WebKit lays out nothing new while a stylesheet loads: a list that begins then would lack its first rows.
    cssCodeSplit: false,
    // For reading crash reports; no script names its map.
    sourcemap: 'hidden',
    // Most libraries ask for their licence's text to ship with them.
    license: { fileName: 'licenses.md' },
    rolldownOptions: { checks: { bundlerTimings: false } },
  },
  // Generous, for slow and busy machines; only a failing test waits that long.
  test: {
    silent: 'passed-only',
    // Read from here alone, not from the project.
    browser: { connectTimeout: 180_000 },
    projects: [
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['{app,packages,sandbox}/**/*.test.{ts,tsx}'],
          setupFiles: ['./sandbox/setup.ts'],
          testTimeout: 120_000,
          hookTimeout: 120_000,
          expect: { poll: { timeout: 30_000 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: phone,
            // The test bench scales its frame, if only by 1, and Playwright sees through no scaled frame: it would tap
            // on buttons that are still outside the screen, or under a dialog.
            orchestratorScripts: [
              {
                content:
                  "document.head.insertAdjacentHTML('beforeend', '<style>#vitest-tester { transform: none !important }</style>')",
              },
            ],
            provider: playwright({
              contextOptions: { viewport: phone },
              // A tap that finds no way says what stood in it.
              actionTimeout: 30_000,
              launchOptions: {
                executablePath: findChromium() ?? undefined,
                // A phone's web view plays without a tap as well.
                args: ['--autoplay-policy=no-user-gesture-required'],
              },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      {
        test: {
          name: 'flows',
          include: ['flows/*.flow.ts'],
          globalSetup: './flows/serve.ts',
          testTimeout: 300_000,
          hookTimeout: 120_000,
          expect: { poll: { timeout: 30_000 } },
        },
      },
    ],
  },
})

import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { launchOptions } from './device/findBrowser.ts'

export default defineConfig({
  test: {
    // What nobody waits for may be on its way when a test's phone goes.
    onUnhandledError: ({ message }) => message !== 'The phone has gone',
    projects: [
      {
        test: {
          name: 'node',
          include: ['{app,device,sandbox}/**/*.test.ts'],
          restoreMocks: true,
          // Real processes and connections take their time on a busy machine.
          testTimeout: 30_000,
          // One project after the other: what a person would feel is measured in the later ones.
          sequence: { groupOrder: 0 },
        },
      },
      {
        plugins: [react()],
        test: {
          name: 'ui',
          sequence: { groupOrder: 1 },
          include: ['app/**/*.ui.test.tsx'],
          globalSetup: './device/browserTestPhones.ts',
          restoreMocks: true,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({
              launchOptions: launchOptions(),
              // Room for the longest page of the gallery, which would be scaled down otherwise.
              contextOptions: { viewport: { width: 412, height: 1600 }, deviceScaleFactor: 2 },
            }),
            instances: [{ browser: 'chromium', viewport: { width: 412, height: 915 } }],
          },
        },
      },
      {
        test: {
          name: 'e2e',
          sequence: { groupOrder: 2 },
          include: ['e2e/*.e2e.ts'],
          testTimeout: 240_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
})

import react from '@vitejs/plugin-react'
import { defineConfig } from 'vite'

export default defineConfig({
  plugins: [react()],
  build: {
    outDir: 'dist',
    emptyOutDir: true,
    // The first with `light-dark()`: what is written for older ones ignores a theme inside another.
    target: 'chrome123',
    modulePreload: { polyfill: false },
    rolldownOptions: {
      input: ['app/index.html', 'device/panel/index.html'],
      // Records, messages and errors are logged under their class names.
      output: {
        // What starts the application comes in one file; the panel needs only the second one.
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'], test: /[\\/](app|node_modules)[\\/]/ },
            { name: 'platform', test: /[\\/]app[\\/]platform[\\/]/, priority: 1 },
          ],
        },
        minify: {
          mangle: { keepNames: { class: true, function: false } },
          compress: { keepNames: { class: true, function: false } },
        },
      },
    },
  },
})

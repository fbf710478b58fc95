import { resolve } from 'node:path';
import { defineConfig } from 'vite';
import { lateScreens } from './tools/lateScreens.ts';
import { lumoTypes } from './tools/lumoTypes.ts';
import { samplesInPage } from './tools/samplesPlugin.ts';

export default defineConfig(({ mode }) => ({
  // Pictures and sounds are drawn into here by the art step and served beside the page.
  publicDir: '.cache/public',
  base: './',
  plugins: [lumoTypes(), lateScreens(), samplesInPage()],
  resolve: { alias: { long: resolve('tools/noLong.js') } },
  build: {
    // The README names them, and the compiler has the page's types of their time.
    target: ['chrome110', 'firefox115', 'safari16', 'ios16'],
    assetsInlineLimit: 0,
    // Benches name the functions that took long.
    sourcemap: mode === 'test' && 'hidden',
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 4000,
    reportCompressedSize: false,
    license: { fileName: 'licenses.json' },
  },
}));

import { defineConfig } from 'vite';
import { lateScreens } from './tools/lateScreens.ts';
import { lumoTypes } from './tools/lumoTypes.ts';
import { samplesInPage } from './tools/samplesPlugin.ts';

export default defineConfig({
  // Pictures and sounds are drawn into here by the art step and served beside the page.
  publicDir: '.cache/public',
  base: './',
  plugins: [lumoTypes(), lateScreens(), samplesInPage()],
  build: {
    target: 'es2022',
    assetsInlineLimit: 0,
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 4000,
    reportCompressedSize: false,
  },
});

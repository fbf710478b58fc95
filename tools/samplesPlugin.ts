import { type ChildProcess, fork } from 'node:child_process';
import type { Plugin } from 'vite';

const PRACTICE_IMPORT = /^import\s[^;]*?'(?:\.\.\/)+practice\/[^']+';/gm;

/** Lets a `samples.ts` run in the page, although half of it is the server's. */
export function samplesInPage(): Plugin {
  return {
    name: 'samples-in-page',
    enforce: 'pre',
    transform: {
      filter: { id: /\/src\/.*\/samples\.ts$/ },
      // Only `arrange` and the server's side of books use them, and the page calls neither.
      handler: (code) => ({ code: code.replace(PRACTICE_IMPORT, (lines) => lines.replace(/./g, '')), map: null }),
    },
    configureServer({ ws, httpServer }) {
      let world: ChildProcess | undefined;
      ws.on('lumo:sample', ({ name, language }, page) => {
        world?.kill();
        world = fork('tests/tour/worldForPage.ts', [name, language].map(String), { execArgv: ['--import', 'tsx'] });
        world.once('message', (address) => page.send('lumo:world', address));
      });
      httpServer?.once('close', () => world?.kill());
    },
  };
}

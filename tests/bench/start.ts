import { spawn } from 'node:child_process';
import type { Measure } from '../support/bench.ts';

/** From the command to the printed address, with everything built before. */
export default async function start(): Promise<Measure[]> {
  await secondsToAddress();
  return [{ name: 'second npm start', value: await secondsToAddress(), unit: 's', budget: 5 }];
}

async function secondsToAddress(): Promise<number> {
  const begin = performance.now();
  const server = spawn(process.execPath, ['tools/run.mjs', 'start'], {
    env: { ...process.env, PORT: '0', OPEN: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const ended = new Promise<void>((done) => server.once('close', () => done()));
  const seconds = await new Promise<number>((done, failed) => {
    server.stdout.on('data', (text) => {
      if (String(text).includes('http://')) done((performance.now() - begin) / 1000);
    });
    void ended.then(() => failed(new Error('The server stopped before it printed its address.')));
  });
  server.kill('SIGINT');
  await ended;
  return seconds;
}

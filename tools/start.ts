import { appendFileSync } from 'node:fs';
import { readRules } from '../practice/game.ts';
import { keeperOf, WorldIsKept } from '../practice/keeper.ts';
import { startPractice } from '../practice/server.ts';
import { telling } from './build.ts';
import { openBrowser } from './openBrowser.ts';
import { openClient } from './openClient.ts';

const usualPort = 8300;
const worldFile = '.practice/world.json';

const running = await keeperOf(worldFile);
if (running) visit(running);

const [client] = await Promise.all([openClient(), readRules()]);
const server = await telling(() => 'Opening the city…', serve).catch((error: Error) => {
  if (error instanceof WorldIsKept) return visit(error.url);
  throw error;
});
console.log(`Lumo is ready at ${server.url}`);
console.log(`To play a grown company, move the clock or choose the season: ${server.url}desk`);
openBrowser(server.url);

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  process.once(signal, () => void server.close().finally(() => process.exit(0)));
}

/** Two starts soon after each other lead to one game. */
function visit(running: string): never {
  console.log(`Lumo is already running at ${running}`);
  openBrowser(running);
  process.exit(0);
}

/** Where nothing can be noted, as on a full disk, the game goes on. */
function note(line: string): void {
  try {
    appendFileSync('.practice/server.log', `${new Date().toISOString()} ${line}\n`);
  } catch {
    // What is urgent is also said aloud.
  }
}

async function serve() {
  const options = {
    ...client,
    lively: true,
    worldFile,
    log(line: string, isUrgent?: boolean) {
      note(line);
      if (isUrgent) console.error(line);
    },
  };
  const asked = process.env.PORT;
  try {
    return await startPractice({ ...options, port: asked ? Number(asked) : usualPort });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    if (!asked) return await startPractice({ ...options, port: 0 });
    console.error(`Port ${asked} is taken; PORT=0 takes any free one.`);
    process.exit(1);
  }
}

import { Client } from './boot/Client.ts';
import { preloading } from './boot/preloading.ts';
import { meetHostPage } from './core/platform/hostPage.ts';
import { NothingToPaintWith } from './engine/painter.ts';
import { startEngine } from './engine/platform/startEngine.ts';
import { loadFeatures, loadScreens } from './register.ts';

// What a cache has kept too long of the host's settings, it has anew at the next visit.
fetch('settings.js', { cache: 'no-cache' }).catch(() => {});
// Builds for players leave the tools for developing out.
const inspecting = import.meta.env.MODE === 'production' ? null : import('./inspect.ts');
try {
  meetHostPage();
  const holder = document.getElementById('stage')!;
  // Without the page's style sheet, which Safari does not wait for, the login button would lie below the edge.
  while (getComputedStyle(holder).position === 'static') await new Promise((done) => setTimeout(done, 50));
  const stage = await startEngine({ holder });
  const client = new Client(loadFeatures, loadScreens);
  (await inspecting)?.inspect(stage, client);
  stage.addChild(client);
} catch (error) {
  preloading.fail(error instanceof NothingToPaintWith ? 'unpainted' : 'failed');
  throw error;
}

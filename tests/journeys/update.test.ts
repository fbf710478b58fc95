import { cpSync, mkdtempSync, readFileSync, renameSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect } from 'vitest';
import { startPractice } from '../../practice/server.ts';
import { withPreloads } from '../../tools/preload.ts';
import { onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

/** A release whose pictures lay at other addresses, as they do when they were drawn otherwise. */
function releaseBefore(client: string, folder: string): void {
  cpSync(client, folder, { recursive: true });
  const resources = join(folder, 'resource');
  renameSync(join(resources, 'sheet'), join(resources, 'older'));
  const list = join(resources, 'default.res.json');
  writeFileSync(list, readFileSync(list, 'utf8').replaceAll('"sheet/', '"older/'));
  const page = join(folder, 'index.html');
  const ownPage = readFileSync(page, 'utf8').replace(/^ *<(meta name="default.res.json"|link rel="preload").*\n/gm, '');
  writeFileSync(page, withPreloads(ownPage, resources));
}

journey('who plays during an update finds all pictures, and at the next visit the new ones', async ({ game }) => {
  const home = mkdtempSync(join(tmpdir(), 'lumo-'));
  const [before, site] = [join(home, 'before'), join(home, 'site')];
  releaseBefore(process.env.LUMO_CLIENT!, before);
  const list = 'resource/default.res.json';
  // It is copied already, and the pictures that it names are not.
  cpSync(join(process.env.LUMO_CLIENT!, list), join(before, list));
  symlinkSync(before, site);
  const host = await startPractice({ clientDir: site, log() {} });
  const answers: string[] = [];
  game.context.on('response', (answer) => answers.push(`${answer.status()} ${new URL(answer.url()).pathname}`));
  await game.context.addInitScript(() => {
    localStorage.setItem('lumo.openid', 'complete');
    localStorage.setItem('IsAgreeCb_complete', '1');
  });
  const playing = await game.visit({ at: host.url });
  await playing.player.see('LoadingUI.m_pLoginBtn');
  expect(answers).toContainEqual(expect.stringContaining('200 /resource/older/'));
  expect(answers.filter((answer) => /^[45]/.test(answer))).toEqual([]);
  expect(playing.faults).toEqual([]);
  // It would go on asking for its own pictures.
  await playing.page.close();

  rmSync(site);
  symlinkSync(process.env.LUMO_CLIENT!, site);
  answers.length = 0;
  const next = await game.visit({ at: host.url });
  await next.player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(next);
  expect(answers).toContainEqual(expect.stringContaining('200 /resource/sheet/'));
  expect(answers.filter((answer) => /^[45]/.test(answer))).toEqual([]);
  expect(next.faults).toEqual([]);
  await next.page.close();
  await host.close();
  rmSync(home, { recursive: true });
});

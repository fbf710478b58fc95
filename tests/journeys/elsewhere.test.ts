/*
 * Serves the client from a host of its own, apart from the practice server, and checks that it
 * finds the server through its settings. The first journey hires staff over each of two protocols,
 * the second follows a guest's identity across reloads. Both close the page before the host that
 * serves it.
 */
import { readFileSync } from 'node:fs';
import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { staffOf } from '../../practice/staff/roster.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { WebHost } from '../support/WebHost.ts';

/** There in the page. */
declare const lumo: Lumo;

// The first entry of a pair only names the case in the title; the second becomes a line of the
// setup script.
journey.for([
  ['Protocol Buffers', ''],
  ['JSON', 'AppConfig.IsProto = false;'],
])('the client on a web host of its own plays at another address, and speaks %s', async ([, setting], { game }) => {
  const host = await WebHost.open(
    process.env.LUMO_CLIENT!,
    `globalThis.lumoSetup = (AppConfig) => {
      AppConfig.SERVER_CONFIG = '${game.practice.url}';
      ${setting}
    };`,
  );
  const missing: string[] = [];
  // Registered before the visit, so that failed answers during loading are collected too.
  game.context.on('response', (answer) => answer.status() >= 400 && missing.push(answer.url()));
  const visit = await comeBack(game, 'complete', {}, { at: host.url });
  const { player, page, faults, account } = visit;
  const company = game.practice.world.player(game.practice.world.find(account)!);
  const staff = (): number => staffOf(company).length;

  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.read('MenuPanel', new RegExp(company.role.nick));
  await player.tap('ToolBarPanel.StaffBtn');
  await player.tap('StaffCenter.Btn_Recruit');
  const before = staff();
  await player.tap('StaffHireList.m_pList.list.0');
  await player.tap('EffectStaffHire.Btn_Back');
  await player.gone('EffectStaffHire');
  expect(staff()).toBeGreaterThan(before);
  await player.caughtUp();
  expect([missing, faults]).toEqual([[], []]);
  await page.close();
  await host.close();
});

journey('a guest at another address is known again by the example in the settings', async ({ game }) => {
  // Takes the comment marks off just those lines of the example that set the server, the query or
  // the storage, then puts the practice address in place of the sample one.
  const settings = readFileSync('tools/settings.js', 'utf8')
    .replace(/\/\/ (?= *(AppConfig\.(SERVER_CONFIG|HTTP_QUERY)|localStorage|try|\} catch))/g, '')
    .replace('https://platform.example.org/', game.practice.url);
  const host = await WebHost.open(process.env.LUMO_CLIENT!, settings);
  const { page, player } = await game.visit({ at: host.url });
  const guest = async (): Promise<string> => {
    await player.see('LoadingUI.m_pLoginBtn');
    return await page.evaluate(() => lumo.LocalData.getOpenId());
  };
  const first = await guest();
  await page.reload();
  expect(await guest()).toBe(first);
  // Some browsers keep nothing for a page in somebody else's frame.
  await page.addInitScript(() => Object.defineProperty(globalThis, 'localStorage', { get: () => JSON.parse('') }));
  // An init script acts from the next load onwards, so the page must be reloaded to lose its
  // storage.
  await page.reload();
  expect(await guest()).not.toBe(first);
  await page.close();
  await host.close();
});

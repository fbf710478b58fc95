/*
 * Kills a practice server while purchases are under way, starts another from the same world file
 * and port, and logs in again on the same page. The gold the page shows must then equal what the
 * new server has in its books. The folder with the world lives for this test alone and is removed
 * at the end.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect } from 'vitest';
import { requestId } from '../../practice/rule.ts';
import type { Lumo } from '../../src/lumo.generated.ts';
import { onMainScreen } from '../support/company.ts';
import { forkPractice } from '../support/forkPractice.ts';
import { journey } from '../support/journey.ts';

declare const lumo: Lumo;

const HOUR = 3_600_000;
const PURCHASE = { id: requestId('GReqShopBuyItem'), item_type: 2, item_id: 9054, buy_number: 1, money_type: 3 };

journey('a server killed in the middle of play finds its player again, and both agree', async ({ game }) => {
  const folder = mkdtempSync(join(tmpdir(), 'lumo-'));
  const worldFile = join(folder, 'world.json');
  const options = { worldFile, clientDir: process.env.LUMO_CLIENT, controlled: true };
  const first = await forkPractice(options);
  await game.context.addInitScript(() => {
    localStorage.setItem('lumo.openid', 'complete');
    localStorage.setItem('IsAgreeCb_complete', '1');
  });
  const visit = await game.visit({ at: first.url });
  const { player, page } = visit;
  // Both kinds of gold count, as a purchase may draw on either.
  const purse = () => page.evaluate(() => Number(lumo.RoleData.Gold) + Number(lumo.RoleData.BindingGold));
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.caughtUp();
  const before = await purse();
  // Some are booked, and the others on their way, when the server dies.
  await page.evaluate(({ id, ...goods }) => {
    // The hundred requests are sent without waiting for answers, so the kill falls among them.
    for (let n = 0; n < 100; n++)
      lumo.CSocket.requestWithCallback(Object.assign(lumo.ProtoBuilder.newClazz(id)!, goods));
  }, PURCHASE);
  // At least one purchase must be booked before the kill, or there would be nothing to remember.
  await expect.poll(purse).toBeLessThan(before);
  await first.kill();
  await player.read('UIDialog', /断开/);

  // The port stays the same because the open page still knows the first address.
  const second = await forkPractice({ ...options, port: Number(new URL(first.url).port), ahead: HOUR });
  await player.tap('UIDialog.btnOk');
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.caughtUp();
  const told = await fetch(`${second.url}control/set`, { method: 'POST', body: '{"account":"complete"}' });
  const { role } = (await told.json()) as { role: { gold: number; binding_gold: number } };
  expect(await purse()).toBe(role.gold + role.binding_gold);
  await player.photograph('the server is back');
  await second.kill();
  rmSync(folder, { recursive: true });
});

/*
 * Plays the hiring of a secretary up to the cashier and checks what the player finds on coming
 * back. leaveForCashier puts a list in the place of AppConfig.Pay, so that orders are only
 * collected, and hands back a way to book the first one. The last test does without the cashier
 * and lets two secretaries come in quick succession.
 */
import { afterEach, expect, test } from 'vitest';
import { bookOrder } from '../../../practice/cashier/orders.ts';
import { hireSecretary, secretarySkills } from '../../../practice/secretary/skills.ts';
import { play } from '../../../tests/support/play.ts';
import { AppConfig, type PayOrder } from '../../core/platform/AppConfig.ts';
import { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { lumo } from '../../lumo.ts';

const { Pay } = AppConfig;
// Without this the next test would still fill the list of the one before, since Pay is shared.
afterEach(() => void (AppConfig.Pay = Pay));

async function leaveForCashier() {
  const game = await play({ manners: '' });
  const orders: PayOrder[] = [];
  AppConfig.Pay = (order) => orders.push(order);
  await game.open(lumo.SSecretaryCommand.SSecretary_OPEN_SKILL, SecretarySkill.Trade);
  await game.tap(game.view(lumo.SSecretary).employBtn);
  await game.until(() => orders.length === 1);
  // The order is read only when pay runs. The wait above makes sure that it is there by then.
  return { game, pay: () => game.world.act(() => bookOrder(game.player, String(orders[0].order))) };
}

test('a secretary who was paid for outside the game is welcomed when the player is back', async () => {
  const { game, pay } = await leaveForCashier();
  await game.lookAway(pay);
  await game.until(() => game.shows(lumo.EffectEmploySec));
  await game.celebrate();
  expect(game.view(lumo.SSecretary).current_select?.have).toBe(true);
  expect(lumo.EffAddLabel.IsLock).toBe(false);
});

test('who comes back from the cashier without her sees again what he gains', async () => {
  const { game } = await leaveForCashier();
  await game.lookAway(() => {});
  await game.wait(3000);
  expect(lumo.EffAddLabel.IsLock).toBe(false);
});

test('of two secretaries who come one right after the other both stay', async () => {
  const game = await play({ manners: '' });
  const { Trade, Visit } = SecretarySkill;
  // Trade goes straight into the practice player's list, ahead of Visit, and the check at the end
  // wants them in that order.
  secretarySkills(game.player).owned.push(Trade);
  lumo.RoleData.updateRoleData(() => game.world.act(() => hireSecretary(game.player, Visit)));
  await game.until(() => game.shows(lumo.EffectEmploySec));
  await game.celebrate();
  expect(lumo.RoleData.skill_id).toEqual([Trade, Visit]);
});

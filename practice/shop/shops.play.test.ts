/*
 * Plays shops through a running game: each test starts one, moves its clock with `skip`, and
 * checks the practice records, the client's models or the player's mail. Records are changed
 * directly to set a scene, such as nearly empty shelves. What the tests then expect comes from the
 * sales, midnight bills and reminders that the passing time sets off.
 */
import { expect, test } from 'vitest';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { text } from '../../src/core/words.ts';
import { lumo } from '../../src/lumo.ts';
import { play } from '../../tests/support/play.ts';
import { company } from '../company.ts';
import { inbox, incomeOf } from '../kit/index.ts';
import { raisePublic } from '../public/share.ts';
import { warehouse } from '../trade/fleet.ts';

const PARK = 2001;

test('a shop sells by the clock until its shelves are empty, and the client hears of both', async () => {
  const game = await play({ at: Date.UTC(2026, 5, 1, 2) });
  const [shop] = company(game.player).shops;
  // A copy, since sales change the record itself.
  const before = { ...shop };
  const seen = () => lumo.ShopData.GetShopData(shop.building_id)!;
  await game.skip({ hours: 2 });
  const sold = before.inventory - shop.inventory;
  // The expected amount is for a whole day, so two hours sell a twelfth: 1200 a day would make
  // 100. The margin allows for part pieces still being counted.
  expect(Math.abs(sold - before.expected_sell_amount / 12)).toBeLessThan(2);
  // Rounding the whole once is enough because the till carries fractions of a coin on: at 2.5
  // apiece, two single sales add 2 and then 3.
  expect(shop.income - before.income).toBe(Math.floor(sold * lumo.ShopData.getSellPrice(shop.building_type)));
  expect([seen().inventory, seen().income]).toEqual([shop.inventory, shop.income]);

  shop.inventory = 3;
  await game.skip({ hours: 1 });
  expect([seen().inventory, seen().expected_income]).toEqual([0, 0]);
  expect(lumo.ShopData.ExpIncome).toBe(incomeOf(game.player));
});

test('whose shelves run empty is reminded of it once, and again by the next welcome', async () => {
  const game = await play({ at: Date.UTC(2026, 5, 1, 2) });
  const reminders = () => inbox(game.player).mails.filter(({ type }) => type === SecretaryType.RShopInventoryEmpty);
  const [shop] = company(game.player).shops;
  shop.inventory = 1;
  await game.skip({ hours: 3 });
  // The second stretch sells nothing, and a reminder is sent just when a sale takes the last
  // piece.
  await game.skip({ hours: 3 });
  expect([shop.inventory, reminders().length]).toEqual([0, 1]);
  game.world.isLively = true;
  await game.reload();
  await game.until(() => lumo.ChatNewsTickerView.Instance.lblNew.text === text('practice.chat.soldOut'));
  await game.lookAway(() => {});
  await game.wait(5000);
  const told = lumo.ChatModel.chat_data.filter(({ chat_msg }) => chat_msg.chat_data === text('practice.chat.soldOut'));
  // Over the new line the town's talk is read anew: only a second reminder would stand there.
  expect(told).toEqual([]);
});

test('who was away reads when a shop was sold out, and only the last of the daily costs', async () => {
  const game = await play({ at: Date.UTC(2026, 5, 1, 2) });
  const { player } = game;
  const [shop] = company(player).shops;
  shop.inventory = 2;
  // Two pieces are gone well before this. The mail must bear the time when the shelves ran empty,
  // not that of the return.
  const soon = player.seconds + 3 * 3600;
  await game.changeAccount();
  // Over two midnights.
  await game.skip({ hours: 40 });
  await game.changeAccount(player);
  const found = (type: SecretaryType) => inbox(player).mails.filter((mail) => mail.type === type && mail.is_new);
  // Each midnight's letter replaces an unread one before it, so two nights leave one.
  expect(found(SecretaryType.RCompanyMaintainCost)).toHaveLength(1);
  expect(found(SecretaryType.RShopInventoryEmpty).at(-1)!.create_time).toBeLessThan(soon);
});

test('midnight takes the wages and all upkeep that the profit counts, and the secretary tells of it', async () => {
  const game = await play({
    given(player) {
      // The park and the warehouse give their two bills something to charge, as each bill is
      // expected to be above zero.
      raisePublic(player, company(player).shops[0], PARK);
      warehouse(player).level = 3;
    },
  });
  const { cash } = game.player.role;
  await game.open(lumo.CompanyCommand.Company_ProfitRate_Panel);
  const page = game.view(lumo.CompanyProfitRatePanel);
  const told = [page.staff_salary, page.shop_maintain, page.building_maintain, page.tradewarehouse_maintain];
  // The labels group thousands, so "1,250" has to become 1250.
  const bills = told.map((label) => Number(label.text.replaceAll(',', '')));
  await game.skip({ hours: 24 });
  expect(Math.min(...bills)).toBeGreaterThan(0);
  const total = bills.reduce((sum, bill) => sum + bill);
  // Exact even after a day of sales, since takings gather in the shop's `income` and not in the
  // company's cash.
  expect(lumo.RoleData.Cash).toBe(cash - total);
  const [letter] = inbox(game.player).mails.filter(({ type }) => type === SecretaryType.RCompanyMaintainCost);
  expect(JSON.stringify(letter)).toContain(String(total));
});

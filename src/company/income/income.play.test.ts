/*
 * Plays the income guide in a practice game and checks which suggestions show and where they lead.
 * Each test may prepare its player through given before the game starts, then reads the suggested
 * ids, runs a suggestion's go directly or taps the page, and looks at which panel is shown. The
 * expected ids depend on the practice player as well as on the tables.
 */
import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { staffIn, unseat } from '../../../practice/staff/roster.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { suggestions } from './suggestions.ts';

/**
 * Leaves the last shop with neither manager nor clerks, so it counts both as understaffed and as
 * unmanaged. The player needs at least one shop.
 */
function emptyLastShop(player: Player): void {
  const { building_id } = company(player).shops.at(-1)!;
  for (const member of staffIn(player, building_id)) unseat(player, member);
}

/**
 * Worked out anew at each call, so a level changed in between counts at once.
 */
const suggested = () => lumo.IncomeGuideData.initGuideData().map(({ Id }) => Id);

// The order is compared too. At level 1 the rows that ask for a higher level drop out, which
// leaves two.
test('the six most pressing suggestions show, as far as the level allows', async () => {
  await play({ given: emptyLastShop });
  expect(suggested()).toEqual([401, 514, 201, 204, 501, 507]);
  lumo.RoleData.CompanyLevel = 1;
  expect(suggested()).toEqual([514, 513]);
});

test('empty shelves come first, and are filled from there', async () => {
  const game = await play({ given: (player) => void (company(player).shops.at(-1)!.inventory = 0) });
  expect(suggested()[0]).toBe(206);
  suggestions[206]!.go!();
  await game.wait();
  expect(game.shows(lumo.ShopPurchasesPanel)).toBe(true);
});

// around tries a threshold one below, equal to and one above the number of matching shops. With 3
// such shops, suggestion 401 asks for 3, 4 and 5 of them and holds once, while 514 asks for 2, 3
// and 4 and holds twice.
test('free places count only beyond the threshold, missing managers from it on', async () => {
  await play();
  const { ShopData } = lumo;
  const count = (holds: (id: number) => unknown) => ShopData.shops.filter((shop) => holds(shop.building_id)).length;
  const around = (id: number, shops: number) => [-1, 0, 1].map((more) => suggestions[id]!.applies(shops + more));
  const understaffed = count((id) => ShopData.checkEnoughStaff(id));
  const unmanaged = count((id) => ShopData.IsLackShopChief(id));
  expect(around(401, understaffed)).toEqual([true, false, false]);
  expect(around(514, unmanaged)).toEqual([true, true, false]);
});

test('enough income leads back to the company', async () => {
  const game = await play({ given: (player) => void (player.role.company_level = 6) });
  await game.open(lumo.CompanyCommand.ExpectedIncome);
  await game.tap(game.view(lumo.ExpectedIncome).lbl_jump);
  expect(game.shows(lumo.CompanyInfoPanel)).toBe(true);
});

// The text is compared as the player reads it, and the link must be hidden because it shows only
// below the top level.
test('at the top level no income leads any further', async () => {
  const game = await play({ given: (player) => void (player.role.company_level = 60) });
  await game.open(lumo.CompanyCommand.ExpectedIncome);
  const { lbl_tip, lbl_jump } = game.view(lumo.ExpectedIncome);
  expect([game.read(lbl_tip), lbl_jump.visible]).toEqual([text(300729), false]);
});

test('a shop that lacks a manager and everybody else gets staff first', async () => {
  const game = await play({ given: emptyLastShop });
  await game.open(lumo.CompanyCommand.ExpectedIncome);
  suggestions[514]!.go!();
  await game.wait();
  expect(game.shows(lumo.StaffAdjustIn)).toBe(true);
});

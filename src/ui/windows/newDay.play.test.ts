import { expect, test, vi } from 'vitest';
import { seatAs } from '../../../practice/clan/posts.ts';
import { quota } from '../../../practice/market/portfolio.ts';
import { play } from '../../../tests/support/play.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ClanRulesEditItem } from '../../clan/office/ClanRulesItem.ts';
import type { ComButton } from '../controls/ComButton.ts';
import { OfficialType } from '../../official/model/enums.ts';
import type { ShopPublicizeItem } from '../../shop/publicity/ShopPublicizeItem.ts';

const evening = +new Date(2026, 4, 20, 23, 50);

test('past midnight an open page shows what a fresh one would', async () => {
  const game = await play({ at: evening });
  await game.open(lumo.RoleCommand.ROLE_MONEY_INFO, 1);
  const before = game.read();
  await game.skip({ minutes: 20 });
  const after = game.read();
  expect(after).not.toBe(before);
  await game.close();
  await game.open(lumo.RoleCommand.ROLE_MONEY_INFO, 1);
  expect(game.read()).toBe(after);
});

test('a page waits with the new day until the player rests', async () => {
  const game = await play({ at: evening });
  await game.open(lumo.RoleCommand.ROLE_MONEY_INFO, 1);
  const page = game.view(lumo.RoleMoneyLog);
  await game.skip({ minutes: 9 });
  for (let taps = 0; taps < 22; taps++) {
    await game.tap({ x: 375, y: 600 });
    await game.skip({ seconds: 5 });
  }
  expect(game.view(lumo.RoleMoneyLog)).toBe(page);
  await game.skip({ seconds: 20 });
  expect(game.view(lumo.RoleMoneyLog)).not.toBe(page);
});

test('a page that lay covered at midnight shows the new day when it is on view again', async () => {
  const game = await play({ at: evening });
  await game.open(lumo.RoleCommand.ROLE_MONEY_INFO, 1);
  const before = game.read();
  lumo.UpManager.dialog('Still there?');
  await game.skip({ minutes: 20 });
  await game.cancel();
  expect(game.read()).toBe(before);
  await game.skip({ seconds: 20 });
  expect(game.read()).not.toBe(before);
});

test('midnight takes nobody the letter that he is writing', async () => {
  const game = await play({ at: evening, given: (player) => seatAs(player, ClanPosition.VicePresident) });
  await game.open(lumo.ClanCommand.ClanMailView);
  const letter = game.view(lumo.ClanMailView);
  await game.type(letter.inputTitle, 'Meet at noon');
  await game.skip({ minutes: 20 });
  expect(game.view(lumo.ClanMailView)).toBe(letter);
  expect(letter.inputTitle.text).toBe('Meet at noon');
});

test('midnight takes nobody the clan rules and rights that he is changing', async () => {
  const game = await play({ like: 'tycoon', at: evening, given: (player) => seatAs(player, ClanPosition.President) });
  await game.open(lumo.ClanCommand.ClanRulesPanel);
  const rules = game.view(lumo.ClanRulesPanel);
  const count = rules.getRulesLength();
  await game.tap(rules.btnEdit);
  await game.tap(game.row<ClanRulesEditItem>(rules.rules.list, 0).btnDelete);
  await game.skip({ minutes: 20 });
  expect(game.view(lumo.ClanRulesPanel).getRulesLength()).toBe(count - 1);

  await game.open(lumo.ClanCommand.ClanSetPowerView);
  const right = () => game.view(lumo.ClanSetPowerView).ofDirectors.getChildAt(1) as ComButton;
  await game.tap(right());
  const chosen = right().currentState;
  await game.skip({ hours: 24 });
  expect(right().currentState).toBe(chosen);
});

test('an amount that the player has set stays over midnight, and the figures beside it are those of the new day', async () => {
  const game = await play({ at: evening, given: (player) => void (quota(player).used = 100) });
  await game.open(lumo.StockCommand.StockView, 1);
  const seen = () => {
    const { SliderBuy, LeftText } = game.view(lumo.StockView);
    return [SliderBuy.getValue(), parseInt(LeftText.text)];
  };
  for (let n = 0; n < 3; n++) await game.tap(game.view(lumo.StockView).SliderBuy.img_addBtn);
  expect(seen()).toEqual([3, 400]);
  await game.skip({ minutes: 20 });
  expect(seen()).toEqual([3, 500]);
});

test('midnight leaves the ticks of a list as they are', async () => {
  const game = await play({ at: evening });
  await game.open(lumo.StaffCommand.STAFF_TRAIN_BASE);
  const page = game.view(lumo.StaffTrainBase);
  await game.tap(game.row(page.m_pList.list, 1));
  const ticked = page.Lbl_Select.text;
  await game.skip({ minutes: 20 });
  expect(game.view(lumo.StaffTrainBase).Lbl_Select.text).toBe(ticked);

  await game.open(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, 0);
  const shops = game.view(lumo.ShopPublicizePanel);
  await game.tap(game.row<ShopPublicizeItem>(shops.list.list, 1).imgTick);
  const chosen = shops.select_num;
  await game.skip({ hours: 24 });
  expect(game.view(lumo.ShopPublicizePanel).select_num).toBe(chosen);
});

test.each([
  ['Official', () => notify(lumo.OfficialCommand.OFFICIAL_MAIN, { type: OfficialType.Trade })],
  ['NewYear', () => notify(lumo.ActivityCommand.ChristmasPoster)],
  ['Auction', () => notify(lumo.AuctionCommand.AUCTION_LUXURY)],
])("%s is its window's music: it plays on over midnight, and never for a player who has left", async (own, open) => {
  const game = await play({ like: 'tycoon', at: evening });
  const music = vi.spyOn(lumo.Sound, 'loadSound');
  const played = () => music.mock.calls.flatMap(([name, now]) => (now && [own, 'Music1'].includes(name) ? name : []));
  open();
  await game.until(() => game.shows(lumo.PopTabView));
  await game.skip({ minutes: 20 });
  expect(played()).toEqual([own]);
  await game.close();
  expect(played()).toEqual([own, 'Music1']);
  whereabouts.onBehalfOf(0, open);
  expect(played()).toEqual([own, 'Music1']);
});

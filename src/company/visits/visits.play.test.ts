/*
 * Plays company visits from the player's side: a visitor's card and shops, the count for a new
 * day, paging, greetings and map effects. The tests act through taps, typing and drags, and wait
 * with game.until where an answer has to arrive first. Results are read from the client's modules
 * and, for greetings and effects, from the practice world too.
 */
import { expect, test } from 'vitest';
import { receive } from '../../../practice/role/guests.ts';
import { visiting } from '../../../practice/role/visits.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import type { RoleCardShopSurveyItem } from '../survey/RoleCardShopSurveyItem.ts';
import type { VipExchangeVisitItem } from './VipExchangeVisitItem.ts';

test('a visitor leads to his card, a survey of his shops, and one of them on the map', async () => {
  const game = await play({ like: 'tycoon' });
  // The third rival by company level; toSorted leaves the order of the world's own list alone.
  const guest = game.world.rivals.toSorted((a, b) => b.role.company_level - a.role.company_level)[2];
  guest.role.vip_level = 15;
  receive(game.player, guest);
  await game.until(() => lumo.RoleModule.has_new_visitor);
  await game.open(lumo.RoleCommand.ROLE_VIP_VISIT);
  // The flag was raised by the visit and falls when the opened list has been refreshed, so this
  // also waits for the rows to be there.
  await game.until(() => !lumo.RoleModule.has_new_visitor);
  await game.tap(game.row<VipExchangeVisitItem>(game.view(lumo.VipExchangeVisitView).visitors.list, 0).head);
  await game.tap(text(UIMenuType.OtherRoleInfo));
  const card = game.view(lumo.RoleCardInfo);
  expect(card.viewData).toBe(guest.role.rid);

  // Both kinds of gold are added, so the price of 10 is found whichever of them pays it.
  const gold = () => lumo.RoleData.Gold + lumo.RoleData.BindingGold;
  const before = gold();
  await game.tap(card.btnShop);
  await game.confirm();
  expect(gold()).toBe(before - 10);
  const { shops } = game.view(lumo.RoleCardShopSurvey);
  // Picks the first shop with a map type from 2 to 5; the later wait compares the map shown with
  // that same type.
  const place = shops.items.findIndex(({ map_type }) => map_type > 1 && map_type < 6);
  const { map_type, rid } = shops.items[place];
  expect(rid).toBe(guest.role.rid);
  await game.tap(game.row<RoleCardShopSurveyItem>(shops.list, place).btnPlace);
  await game.until(() => lumo.SceneData.MapType === map_type);
  expect(game.shows(lumo.RoleCardShopSurvey)).toBe(false);
});

test('the visitors of a new day are counted anew before waiting eyes', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.RoleCommand.ROLE_VIP_VISIT);
  expect(lumo.RoleModule.visit_traffic).toBeGreaterThan(0);
  // 26 hours are more than a day, so a new day begins whatever the hour at which the test starts.
  // The screen stays open meanwhile.
  await game.skip({ hours: 26 });
  expect(lumo.RoleModule.visit_traffic).toBe(0);
});

test('the second page of visitors comes at the end of the first, and a visit is returned', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.RoleCommand.ROLE_VIP_VISIT);
  const { visitors } = game.view(lumo.VipExchangeVisitView);
  expect(visitors.items).toHaveLength(10);
  // The tenth row is the last of the first page; the drag beyond it ends the scroll at the bottom,
  // which asks for the next page. Its four visitors make 14, and place 13 is the last of them.
  visitors.scrollToItem(9);
  await game.drag(visitors, { by: { y: -150 } });
  await game.until(() => visitors.items.length === 14);
  const { visitor_rid } = visitors.items[13];
  await game.tap(game.row<VipExchangeVisitItem>(visitors.list, 13).btnVisit);
  await game.until(() => lumo.SceneData.visitId === visitor_rid);
  // Leaving for the other company closes the list, and closing puts the page back to 0.
  expect(lumo.RoleModule.company_visit_page).toBe(0);
});

test('a greeting is sent only when it was changed', async () => {
  const game = await play();
  // The first round types the usual words, which the field already holds, and must send nothing;
  // the second changes them, so one request is expected in all.
  for (const words of [text(731412), 'Hello']) {
    await game.open(lumo.RoleCommand.ROLE_GREETINGS);
    const view = game.view(lumo.VipEditGreetingPanel);
    await game.type(view.input, words);
    await game.tap(view.btnSure);
  }
  expect(game.requests.filter((name) => name === 'GReqSetGreetings')).toHaveLength(1);
  expect(visiting(game.player).greetings).toBe('Hello');
});

// Both players tap the second row, the first effect after plain clouds, and then the button. The
// one without the building stays at 0, and the tycoon ends with 2, on the client and in the
// practice world alike.
test.each([
  { like: 'complete', effect: 0 },
  { like: 'tycoon', effect: 2 },
] as const)('an arrival effect needs its building: $like ends with $effect', async ({ like, effect }) => {
  const game = await play({ like });
  await game.open(lumo.RoleCommand.ROLE_VIP_VISIT, 1);
  const view = game.view(lumo.ChangeMapEffectManagerView);
  await game.tap(view.effects.list.rowAt(1)!);
  await game.tap(view.btnSet);
  expect([lumo.RoleData.special_effects, visiting(game.player).effect]).toEqual([effect, effect]);
});

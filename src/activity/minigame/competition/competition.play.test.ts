/*
 * Plays the competition in a running game and checks its rules from outside. Some tests write
 * straight into `ActivityBcData` and call its methods; others open windows, tap and let time pass.
 * Each test starts its own game with `play`, and those that need a running competition choose its
 * season first.
 */
import { expect, test } from 'vitest';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { ShopRecord } from '../../../shop/model/records.ts';

const [SHOP, KIND] = [50, 1];
/**
 * Level 3 calls for two managers, and `is_config` marks a shop the file began with, which changes
 * its colour on the small map.
 */
const shop = { building_id: SHOP, building_type: 1001, scale_size: 1, level: 3, x: 4, y: 2, is_config: true };

test('a new shop takes the first idle as managers, numbers its posts, and frees them all again', async () => {
  await play();
  const data = lumo.ActivityBcData;
  data.shopList = { [SHOP]: shop as ShopRecord };
  // Added in reverse on purpose: the results below must follow the ids, not the order of
  // insertion.
  for (const id of [5, 4, 3, 2, 1]) data.staffList[id] = data.getStaffModel(id, 0, 0, false);
  data.deployManager(SHOP, KIND);
  // Staff 1 and 2 have become managers, so 3 and 4 join as ordinary staff and 5 stays idle.
  for (const id of [3, 4]) Object.assign(data.staffList[id], { building_id: SHOP, building_type: KIND });

  expect(data.getShopManager(SHOP).slice(2)).toMatchObject([
    { staff_id: 1, position: 200002 },
    { staff_id: 2, position: 200003 },
  ]);
  expect(data.GetBuildStaffList(SHOP, false).map(({ position }) => position)).toEqual([200001, 200999]);
  // Row 2, column 4 is the shop itself and turns from 7 into 9. Row 4, column 2 lies outside and
  // keeps 7, so swapping row and column would be noticed.
  expect([data.getMiniMapColor(2, 4, 7), data.getMiniMapColor(4, 2, 7)]).toEqual([9, 7]);
  data.fleeManager(SHOP, KIND);
  // Two managers, two clerks and the one who was never placed.
  expect(data.GetIdleStaffList()).toHaveLength(5);
});

test('on the card of one of its staff nothing answers to taps', async () => {
  const game = await play();
  const { ActivityBcData: data } = lumo;
  data.staffList[1] = data.getStaffModel(1, 0, 0, false);
  await game.open(lumo.ActivityBcCommand.BC_STAFF_INFO, data.staffList[1]);
  expect(game.obstacle(game.view(lumo.BcStaffInfo).m_pStaffInfoAttribute.Exp)).toContain('takes no touches');
});

test('the competition is open from its first second to its last, and never before its push', async () => {
  await play({ like: 'tycoon' });
  const now = lumo.Utils.getServerTime();
  const isOpen = (start_time: number, end_time: number) =>
    Object.assign(lumo.ActivityBcData, { start_time, end_time }).BcIsOpen();
  // A competition of a single second is open in that second; one that starts a second later is
  // not; dates of 0 stand for the time before the push.
  expect([isOpen(now, now), isOpen(now + 1, now + 9), isOpen(0, 0)]).toEqual([true, false, false]);
});

test('one competition follows the other, also for those who stay in the game', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'games') });
  const first = lumo.ActivityBcData.start_time;
  await game.skip({ hours: 4 * 24 });
  // A later start shows that a new push has replaced the dates, without the game being started
  // again.
  await game.until(() => lumo.ActivityBcData.start_time > first);
  expect(lumo.MenuBtnData.btnList!.has('ActivityBcBtn')).toBe(true);
});

// 999 is the last place told as a number. 1000 is beyond it, and 0 is told in the same way.
test.each([
  { server_rank: 437, cross_server_rank: 999, told: ['437', '999'] },
  { server_rank: 1000, cross_server_rank: 0, told: ['999+', '999+'] },
])('who asks for the rewards is told his places: $told', async ({ told, ...places }) => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'games') });
  await game.open(lumo.ActivityBcCommand.BC_CREATE_MAIN_VIEW);
  // The request is held back, so the places on show can come only from the push below.
  game.hold('GReqBcReward');
  await game.tap(text(370101));
  await game.push('GResBcReward', places);
  const { lblServer, lblAllServers } = game.view(lumo.BcMainReward);
  expect([game.read(lblServer), game.read(lblAllServers)]).toEqual(told.map((place) => text(370108, place)));
});

test('the game that is chosen stays chosen over a new line', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'games') });
  await game.open(lumo.ActivityBcCommand.BC_CREATE_MAIN_VIEW);
  const { list_item } = game.view(lumo.BcMain);
  await game.tap(game.row(list_item.list, 1));
  // Kept to compare by identity: a new array shows that the list was filled again after the
  // connection came back.
  const before = list_item.items;
  await game.lookAway(() => {});
  await game.until(() => list_item.items !== before);
  // The second game was tapped, so index 1 must still be the first one selected among the new
  // items.
  expect(list_item.items.map(({ isSelect }) => isSelect).indexOf(true)).toBe(1);
});

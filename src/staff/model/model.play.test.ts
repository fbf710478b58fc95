/*
 * Plays the staff model against the practice server and compares what both hold. A test starts a
 * game with `play`, acts through `lumo` or pushes from the server, waits for the answers, then
 * reads the client's roster and, in many cases, the server's through `onServer`. The client's
 * `StaffData` is reached through the global `lumo`, so `play` has to run before anything is looked
 * up.
 */
import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import {
  capabilityOf,
  employ,
  employAt,
  giveStaff,
  leaveWagesUnpaid,
  makeStaff,
  memberOf,
} from '../../../practice/staff/roster.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { staffSkillIds } from './formulas.ts';
import { postOf, StaffPost, StaffPostKind } from './posts.ts';

/**
 * Finds the first keeper at the moment of the call, so a second call can give somebody else once
 * posts have changed.
 */
const keeper = () => lumo.StaffData.everybody.find(({ position }) => position === StaffPost.KEEPER)!;
const onServer = (game: Playing, { staff_id }: { staff_id: number }) => memberOf(game.player, staff_id);

// The scores are compared as lists, so client and server must also hold the staff in the same
// order. An unknown id scores 0.
test.each(['complete', 'tycoon'] as const)('client and server agree on the scores of %s', async (like) => {
  const game = await play({ like });
  const { StaffData } = lumo;
  const served = company(game.player).staff.map((staff) => capabilityOf(game.player, staff, true));
  expect(StaffData.everybody.map(({ staff_id }) => StaffData.GetStaffScore(staff_id, null, true))).toEqual(served);
  expect(StaffData.GetStaffScore(-1)).toBe(0);
  expect(StaffData.GetLoseStaffMaxCount()).toBeGreaterThanOrEqual(6);
});

test('teams come as copies by slot, and a copy drops what an editor wrote on it', async () => {
  await play();
  const { StaffData } = lumo;
  const team = StaffData.GetAthleticsStaff();
  expect(Object.keys(team)).toEqual(['1', '2', '3', '4', '5', '6']);
  // Emptying the copy's cards must leave the roster's one card in place: the list inside is copied
  // too, not just the member.
  team[1].card_list.length = 0;
  expect(StaffData.m_pStaffList[team[1].staff_id].card_list).toHaveLength(1);
  // An update puts the very object it is given into the roster, mark included; the next copy for
  // slot 2 must come without `isCheck`.
  StaffData.UpdateStaffInfo(Object.assign(team[2], { isCheck: true }));
  expect(StaffData.m_pStaffList[team[2].staff_id]).toBe(team[2]);
  expect(StaffData.GetAthleticsStaff()[2]).not.toHaveProperty('isCheck');
});

// The new post is 4 × 100000 + 1 = 400001 and a keeper's is 200001, so both have slot 1. The
// building stays set on him, which leaves the kind of post as the only thing that tells them
// apart.
test('a keeper who has gone to a post that also ends in 1 keeps no shop', async () => {
  await play();
  const [former, { building_id }] = [keeper(), keeper()];
  expect(lumo.StaffData.GetShopkeeperData(building_id)).toBe(former);
  former.position = postOf(StaffPostKind.Contest, 1);
  expect(lumo.StaffData.GetShopkeeperData(building_id)).toBeUndefined();
});

// The post is 100000 + 1000 + 1 = 101001. Its holder must become idle, the newcomer take it, and
// the keeper stay where he is.
test('a department post frees its holder, not whoever was looked at last', async () => {
  const best = { level: 20, stars: 10, skills: staffSkillIds, skillLevel: 20 };
  const post = postOf(StaffPostKind.Department, 1, 1);
  const game = await play({
    given(player) {
      employAt(player, post, {});
      employ(player, makeStaff(player, best));
    },
  });
  const { StaffData } = lumo;
  // All three are picked before the request, as the holder could not be found by his post
  // afterwards. The newcomer is taken from the end of the roster, where the one employed last
  // stands.
  const [holder, newcomer, bystander] = [StaffData.getDepartmentStaff(1)[1], StaffData.everybody.at(-1)!, keeper()];
  // Points the current member at the keeper: if the holder were looked up through this id, the
  // keeper would lose his post instead.
  StaffData.curStaffId = bystander.staff_id;
  StaffData.ReqStaffSetPosition(newcomer, post);
  await game.wait(300);
  const three = [holder, newcomer, bystander];
  expect(three.map(({ position }) => position)).toEqual([StaffPost.IDLE, post, StaffPost.KEEPER]);
  expect(three.map((staff) => onServer(game, staff).position)).toEqual([StaffPost.IDLE, post, StaffPost.KEEPER]);
});

// When accepted, the two swap posts; when refused, both keep theirs, on the client as on the
// server.
test.each([
  { refused: false, posts: [StaffPost.CLERK, StaffPost.KEEPER] },
  { refused: true, posts: [StaffPost.KEEPER, StaffPost.CLERK] },
])('naming a keeper, refused: $refused', async ({ refused, posts }) => {
  const game = await play();
  const former = keeper();
  const clerk = lumo.StaffData.GetBuildStaffList(former.building_id, false).find((one) => one !== former)!;
  if (refused) game.refuse('GReqStaffSetPosition');
  // The former keeper goes in as a copy, while the checks below read the roster's own objects. The
  // change must therefore reach those.
  lumo.StaffData.StaffSetPositionReq(clerk, { ...former }, StaffPost.KEEPER);
  await game.wait(300);
  expect([former, clerk].map(({ position }) => position)).toEqual(posts);
  expect([former, clerk].map((staff) => onServer(game, staff).position)).toEqual(posts);
});

// With 1 the card goes along to the newcomer and the bag gains none; with 0 he gets none and the
// bag gains one. Either way the two numbers add up to one card.
test.each([0, 1])('a team seat changes hands with move_equip %i, and no card is lost', async (move_equip) => {
  const game = await play();
  const [former, [newcomer]] = [lumo.StaffData.GetAthleticsStaff()[1], lumo.StaffData.GetIdleStaffList()];
  // Card and bag count are read before the request, because the former holder ends with an empty
  // list.
  const [card] = former.card_list;
  const inBag = lumo.BagData.GetNum(card);
  const fields = { staff_id: newcomer.staff_id, position: former.position, move_equip };
  request(lumo.ConfigProto.PRO_REQ_STAFFSETPOSITION, fields, () => {});
  await game.wait(300);
  expect(onServer(game, former)).toMatchObject({ position: StaffPost.IDLE, card_list: [] });
  expect([onServer(game, newcomer).card_list.length, lumo.BagData.GetNum(card) - inBag]).toEqual([
    move_equip,
    1 - move_equip,
  ]);
});

// The filter has position numbers of its own, not codes of posts. One look-up gives a count and
// the other a list, hence the two ways to get the expected length.
test.each([
  [{ position: 1 }, 'GetIdleStaffNum'],
  [{ position: 7 }, 'GetAthleticsStaffList'],
] as const)('the filter %o passes those of %s', async (filter, lookUp) => {
  await play();
  const expected = lumo.StaffData[lookUp]();
  const passed = lumo.StaffFilterUtil.arrange(lumo.StaffData.everybody, {
    filter: { position: { value: filter.position } },
  });
  expect(passed).toHaveLength(typeof expected === 'number' ? expected : expected.length);
});

test('pushes: staff from an item are revealed, unpaid wages cost loyalty, a poached keeper leaves his shop', async () => {
  const game = await play();
  const { StaffData } = lumo;
  const count = StaffData.staff_list_count;
  game.world.act(() => giveStaff(game.player, [{ head: 24, skills: [101] }]));
  await game.wait(5000);
  expect(game.view(lumo.EffectStaffHire).m_pShowStaff).toMatchObject({ head: 24, skill: [{ skill_id: 101 }] });
  await game.celebrate();
  expect([StaffData.staff_list_count, StaffData.collect_list[4]]).toEqual([count + 1, [24]]);

  // Loyalty is taken out as a number before the wages fail, so that the drop of 100 can be
  // measured on both sides.
  const { loyalty, staff_id, building_id } = keeper();
  game.world.act(() => leaveWagesUnpaid(game.player));
  await game.wait(300);
  expect([keeper().loyalty, onServer(game, keeper()).loyalty]).toEqual([loyalty - 100, loyalty - 100]);

  const shop = lumo.ShopData.GetShopData(building_id)!;
  const working = shop.staff_num;
  await game.push('GResStaffPoachDelete', { staff_id });
  // The roster is back at `count`: one member came from the item and one was poached. The shop has
  // one fewer at work and no keeper.
  expect([shop.staff_num, shop.shopkeeper, StaffData.staff_list_count]).toEqual([working - 1, undefined, count]);
});

// The server carries out both moves but its answers never arrive, so the client has to catch up by
// itself within the wait.
test('posts that were given and left although the answers were lost show after a while', async () => {
  const game = await play({ given: (player) => employ(player, makeStaff(player, {})) });
  const { StaffData, StaffSeating } = lumo;
  const [clerk, idle] = [
    StaffData.everybody.find(({ position }) => position === StaffPost.CLERK)!,
    StaffData.everybody.find(({ position }) => position === StaffPost.IDLE)!,
  ];
  const shop = lumo.ShopData.GetShopData(clerk.building_id)!;
  const counted = shop.staff_num;
  game.loseAnswer('GReqStaffAdjustOutList');
  StaffSeating.moveOut([clerk], shop);
  game.loseAnswer('GReqStaffSetPosition');
  StaffSeating.seatInDepartment(idle.staff_id, postOf(StaffPostKind.Department, 1, 1));
  await game.wait(13_000);
  for (const { staff_id } of [clerk, idle]) {
    // Members are looked up again by id, so the check also holds if the roster has put new objects
    // in their place.
    expect(StaffData.m_pStaffList[staff_id].position).toBe(onServer(game, { staff_id }).position);
  }
  // Only the clerk counts here: the idle one went to a department, which is no place on a shop
  // floor.
  expect(lumo.ShopData.GetShopData(shop.building_id)!.staff_num).toBe(counted - 1);
});

test('who leaves a shop before there is a new line has left it also in the roster that comes with that', async () => {
  const game = await play();
  const clerk = lumo.StaffData.everybody.find(({ position }) => position === StaffPost.CLERK)!;
  // Login is held back so that the clerk is moved out before the new line is ready.
  game.hold('GReqLogin');
  await game.lookAway(() => {});
  lumo.StaffSeating.moveOut([clerk], lumo.ShopData.GetShopData(clerk.building_id)!);
  await game.wait();
  await game.release('GReqLogin');
  await game.wait(3000);
  // Read from the roster after the login has gone through; a building of 0 on both sides means
  // that the move was not undone by the fresh data.
  const { building_id } = lumo.StaffData.m_pStaffList[clerk.staff_id];
  expect([building_id, onServer(game, clerk).building_id]).toEqual([0, 0]);
});

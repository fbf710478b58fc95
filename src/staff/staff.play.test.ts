import { expect, test } from 'vitest';
import { company } from '../../practice/company.ts';
import { give, itemCount, MoneyEvent, pay, type Player, table } from '../../practice/kit/index.ts';
import {
  collection,
  dismiss,
  employ,
  makeStaff,
  someSkills,
  staffIn,
  staffLimitOf,
  staffOf,
  unseat,
} from '../../practice/staff/roster.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { isSupervisor, StaffPost, StaffPostKind } from './model/posts.ts';
import type { StaffAdjustItem } from './moving/StaffAdjustItem.ts';

const firstShop = (player: Player) => company(player).shops[0];
const sent = (game: Playing, name: string): number => game.requests.filter((one) => one === name).length;
const hireRow = (game: Playing) => game.row(game.view(lumo.StaffHireList).m_pList.list, 0);

function leaveRoomFor(player: Player, room: number): void {
  while (staffOf(player).length < staffLimitOf(player) - room) employ(player, makeStaff(player));
}

// ── Hiring ─────────────────────────────────────────────────────────────────────────────────────────────────────────

test('from the tool bar to the first row: cash falls, the cards turn, two have joined', async () => {
  const game = await play({
    given: (player) => pay(player, { item: [{ id: 9022, num: itemCount(player, 9022) }] }, MoneyEvent.StaffHire),
  });
  const [cash, count] = [game.player.role.cash, lumo.StaffData.staff_list_count];
  await game.tap(text(205));
  await game.tap(game.view(lumo.StaffCenter).Btn_Recruit);
  await game.tap(hireRow(game));
  const reveal = game.view(lumo.EffectStaffHire);
  expect(game.obstacle(reveal.Btn_Back)).toBeTruthy();
  await game.wait(4200);
  const newcomers = lumo.StaffData.everybody.slice(count);
  expect(reveal.m_pShowStaff?.savvy).toBe(Math.max(...newcomers.map(({ savvy }) => savvy)));
  await game.tap(reveal.Btn_Back);
  expect([newcomers.length, game.player.role.cash]).toEqual([2, cash - 2000]);
  expect(newcomers.every((staff) => lumo.ConfigStaffLevel.canRise({ ...staff, level: 2 }))).toBe(true);
  expect(game.read()).toContain(`${count + 2} / ${lumo.StaffData.GetStaffMaxCount()}`);
});

test('a ticket stands for the price, the last place is filled, and then there is no more hiring', async () => {
  const game = await play({
    given(player) {
      leaveRoomFor(player, 1);
      give(player, { item: [{ id: 9022, num: 1 }] }, MoneyEvent.TaskAward);
    },
  });
  const [cash, tickets] = [game.player.role.cash, itemCount(game.player, 9022)];
  await game.open(lumo.StaffCommand.STAFF_HIRE);
  await game.tap(hireRow(game));
  await game.celebrate();
  expect([game.player.role.cash, itemCount(game.player, 9022)]).toEqual([cash, tickets - 1]);
  expect(lumo.StaffData.GetLoseStaffMaxCount()).toBe(0);
  await game.tap(hireRow(game));
  expect(sent(game, 'GReqStaffHires')).toBe(1);
  expect(game.read()).toContain(text(290013));
});

test('with nobody idle a shop hires for itself, even if the list has closed by the answer', async () => {
  const game = await play({
    given: (player) =>
      staffOf(player)
        .filter(({ position }) => !position)
        .forEach((one) => dismiss(player, one)),
  });
  const { building_id, staff_num } = firstShop(game.player);
  lumo.StaffCommand.showStaffAdjustIn(building_id, true);
  await game.wait(600);
  game.hold('GReqStaffHires');
  await game.tap(hireRow(game));
  await game.tap(hireRow(game));
  await game.close();
  await game.release('GReqStaffHires');
  await game.celebrate();
  const counts = [lumo.ShopData.GetShopData(building_id)?.staff_num, firstShop(game.player).staff_num];
  expect(counts).toEqual([staff_num + 2, staff_num + 2]);
});

// ── The list and the card ──────────────────────────────────────────────────────────────────────────────────────────

test('the centre lists the keepers, and the guide finds the way to training', async () => {
  const game = await play();
  await game.open(lumo.StaffCommand.STAFF_CENTER);
  await game.tap(game.view(lumo.StaffCenter).m_pContent.button(7));
  const list = game.view(lumo.StaffList);
  expect(new Set(list.m_pList.items.map(({ position }) => position))).toEqual(new Set([StaffPost.KEEPER]));
  expect(list.getGuideNode({ Param: 2 })).toBe(list.Btn_Train);
  expect(list.getGuideNode({ Param: 9 })).toBe(lumo.UpManager.getTabViewWithIndex(0));
  await game.tap(list.getGuideNode({ NodeType: lumo.NodeType.List, Param: 0 })!);
  expect(lumo.StaffData.curStaffId).toBe(list.m_pList.items[0].staff_id);
});

test('the least loyal stand first, until the player chooses otherwise', async () => {
  const game = await play();
  await game.open(lumo.StaffCommand.STAFF_MANAGE_LOYAL);
  const list = game.view(lumo.StaffList);
  const ratios = list.m_pList.items.map(({ loyalty_ratio }) => loyalty_ratio);
  expect(ratios).toEqual(ratios.toSorted((a, b) => a - b));
  await game.tap(list.m_pRightView);
  await game.tap(text('staff.filter.position.0'));
  await game.tap(text('staff.filter.position.1'));
  await game.tap(text(202002));
  expect(list.m_pList.items).toHaveLength(lumo.StaffData.GetIdleStaffNum());
});

test('a team member is warned of, leaves his post, is dismissed, and his card closes', async () => {
  const game = await play();
  const [member] = lumo.StaffData.ofKind(StaffPostKind.Contest);
  const { silver } = game.player.role;
  await game.open(lumo.StaffCommand.STAFF_INFO, member);
  const card = game.view(lumo.StaffInfo).m_pStaffInfoSub;
  await game.tap(card.Btn_Leave);
  expect(await game.confirm()).toContain(lumo.StaffUtil.nameOf(member));
  expect([member.position, card.Btn_Leave.visible]).toEqual([StaffPost.IDLE, false]);
  await game.tap(card.Btn_Fire);
  await game.confirm();
  await game.wait(600);
  expect(game.shows(lumo.StaffInfo)).toBe(false);
  expect(game.player.role.silver).toBe(silver - lumo.Config.StaffLevel[member.level].FireSilver);
  expect(staffOf(game.player)).toHaveLength(lumo.StaffData.staff_list_count);
});

test('nobody is celebrated for leaving a post, though the server tells of it before it answers', async () => {
  const game = await play();
  const { staff_id } = lumo.StaffData.everybody.find(({ position }) => isSupervisor(position))!;
  await game.open(lumo.StaffCommand.STAFF_INFO, lumo.StaffData.m_pStaffList[staff_id]);
  game.hold('GReqStaffOffPosition');
  await game.tap(game.view(lumo.StaffInfo).m_pStaffInfoSub.Btn_Leave);
  await game.push('GResEIShopChargeSetPosition', { charge_staff_id: staff_id });
  await game.release('GReqStaffOffPosition');
  expect([await game.celebrate(), lumo.StaffData.m_pStaffList[staff_id].position]).toEqual([[], StaffPost.IDLE]);
});

test('an appointment is celebrated once, however late and often the server tells of it', async () => {
  const game = await play();
  const clerk = lumo.StaffData.everybody.find(({ position }) => position === StaffPost.CLERK)!;
  lumo.StaffSeating.seatInShop(clerk.staff_id, clerk, StaffPost.KEEPER);
  await game.wait(500);
  expect(await game.celebrate()).toHaveLength(1);
  await game.push('GResEIShopChiefSetPosition', { chief_new: clerk.staff_id });
  expect(await game.celebrate()).toEqual([]);
});

// ── Moving ─────────────────────────────────────────────────────────────────────────────────────────────────────────

async function openEmptyShop() {
  const game = await play({
    given(player) {
      for (const staff of staffIn(player, firstShop(player).building_id)) unseat(player, staff);
      for (let n = 0; n < 30; n++) employ(player, makeStaff(player));
    },
  });
  const shop = lumo.ShopData.GetShopData(firstShop(game.player).building_id)!;
  lumo.StaffCommand.showStaffAdjustIn(shop.building_id, true);
  await game.wait(600);
  return { game, shop, view: game.view(lumo.StaffAdjustIn), room: lumo.StaffData.getShopRoom(shop.building_id) };
}

test('as many as fit are ticked, those who suit the shop first; confirming moves them and steps back', async () => {
  const { game, shop, view, room } = await openEmptyShop();
  expect(view.m_pList.items.filter(({ isSelect }) => isSelect)).toHaveLength(room);
  const needOf = (type: number) => lumo.Config.BuildingShop[type].NeedInterest;
  const hobbies = view.m_pList.items.map(({ interest }) => interest);
  expect(hobbies[0]).toBe(needOf(shop.building_type));
  // Those whom another shop would rather have come last.
  const elsewhere = lumo.ShopData.shops.map(({ building_type }) => needOf(building_type));
  expect([hobbies.find((one) => one !== hobbies[0]), hobbies.at(-1)].map((one) => elsewhere.includes(one!))).toEqual([
    false,
    true,
  ]);
  await game.tap(game.row<StaffAdjustItem>(view.m_pList.list, room).Img_Tick);
  expect(game.toasts).toEqual([text(290318, room)]);
  await game.tap(view.m_pCheckAll);
  expect(view.getGuideNode()).toBe(view.m_pCheckAll);
  await game.tap(view.m_pCheckAll);
  await game.tap(view.getGuideNode()!);
  expect([shop.staff_num, firstShop(game.player).staff_num]).toEqual([room, room]);
  expect(game.shows(lumo.StaffAdjustIn)).toBe(false);
});

test('the glass on a card opens the profile, and leaves his tick as it was', async () => {
  const { game, view } = await openEmptyShop();
  const ticks = () => view.m_pList.items.map(({ isSelect }) => Boolean(isSelect));
  const before = ticks();
  await game.tap(game.row<StaffAdjustItem>(view.m_pList.list, 1).Btn_Profile);
  expect(game.read(game.view(lumo.StaffInfo))).toContain(lumo.StaffUtil.nameOf(view.m_pList.items[1]));
  expect(ticks()).toEqual(before);
});

test('a card tells the level of each skill, of seven as well', async () => {
  const levels = [1, 2, 3, 4, 5, 6, 12];
  const game = await play({
    given(player) {
      const skills = someSkills(player.world.dice, levels.length).map((skill_id, n) => ({
        skill_id,
        level: levels[n],
      }));
      for (const staff of staffOf(player)) Object.assign(staff, { skills });
    },
  });
  await game.open(lumo.StaffCommand.STAFF_ADJUST_IN);
  const { Group_Skills } = game.row<StaffAdjustItem>(game.view(lumo.StaffAdjustIn).m_pList.list, 0);
  expect(Group_Skills.cells.map(({ m_pLevel }) => m_pLevel.visible && m_pLevel.text)).toEqual(levels.map(String));
});

test('a refused move is undone, and can be tried again', async () => {
  const { game, shop, view, room } = await openEmptyShop();
  game.refuse('GReqStaffAdjustInList');
  await game.tap(view.Btn_Com);
  expect([shop.staff_num, lumo.StaffData.GetBuildStaffList(shop.building_id)]).toEqual([0, []]);
  await game.tap(view.Btn_Com);
  expect(firstShop(game.player).staff_num).toBe(room);
});

test('the keeper is moved out, and the third page names a new one', async () => {
  const game = await play();
  const { building_id, building_type } = firstShop(game.player);
  await game.open(lumo.StaffCommand.STAFF_ADJUST_OUT, { building_id, building_type });
  const out = game.view(lumo.StaffAdjustOut);
  await game.tap(game.row<StaffAdjustItem>(out.m_pList.list, out.m_pList.items.length - 1).Img_Tick);
  await game.tap(out.Btn_Com);
  expect(lumo.StaffData.GetShopkeeperData(building_id)).toBeUndefined();
  await game.tap(lumo.UpManager.getTabViewWithIndex(2)!);
  const manager = game.view(lumo.StaffAdjustManager);
  await game.tap(game.row(manager.m_pList.list, 1));
  const chosen = manager.m_pList.items[1].staff_id;
  await game.lookAway(() => {});
  await game.wait(4000);
  await game.tap(manager.Btn_Com);
  await game.celebrate();
  const kept = staffIn(game.player, building_id).find(({ position }) => position === StaffPost.KEEPER);
  expect([lumo.StaffData.GetShopkeeperData(building_id)?.staff_id, kept?.staff_id]).toEqual([chosen, chosen]);
});

test('the collection remembers those who have left', async () => {
  const game = await play({ given: (player) => [...staffOf(player)].forEach((staff) => dismiss(player, staff)) });
  await game.open(lumo.StaffCommand.STAFF_COLLECT);
  expect(game.view(lumo.StaffCollectView).m_pProgress.value).toBeGreaterThan(10);
});

test('the last face of a class brings the sales that its row promises', async () => {
  const [{ IconId: last, Star }] = table('Staff');
  const game = await play({
    given: (player) => (collection(player).heads = collection(player).heads.filter((head) => head !== last)),
  });
  const { building_id } = firstShop(game.player);
  const salesAddition = () => lumo.ShopData.GetShopData(building_id)!.addition;
  const before = salesAddition();
  game.world.act(() => employ(game.player, makeStaff(game.player, { head: last })));
  await game.wait();
  expect(salesAddition() - before).toBe(lumo.Config.StaffCollection[Star].Addition);
});

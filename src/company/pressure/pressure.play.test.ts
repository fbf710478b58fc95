import { expect, test } from 'vitest';
import { findHouse } from '../../../practice/robbing/duels.ts';
import { presence } from '../../../practice/robbing/pressure.ts';
import { seatsOf, teams } from '../../../practice/robbing/teams.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { DevelopmentSelectStaffItem, DevelopmentStaffItem } from './DevelopmentStaffList.ts';
import type { DevelopmentStrikeRecordItem } from './DevelopmentStrikeRecord.ts';
import { neglectHall, openCampaign } from './samples.ts';

type Game = Awaited<ReturnType<typeof play>>;

async function beforeHall(days: number, controversy = 0, isStrong = false) {
  let hall = 0;
  const game = await play({
    like: 'tycoon',
    given: (player) => (hall = neglectHall(player, days, controversy, isStrong)),
  });
  await openCampaign(game as never);
  return { game, hall, view: game.view(lumo.DevelopmentStrikeView) };
}

async function payFor(game: Game): Promise<void> {
  await game.tap(game.view(lumo.DevelopmentStrikeView).RobbedBtn);
  if (game.read().includes(text('sureBtn'))) await game.confirm();
}

async function campaign(game: Game): Promise<void> {
  await payFor(game);
  await leaveReplay(game);
}

async function leaveReplay(game: Game): Promise<void> {
  const replay = game.view(lumo.AthleticeVsView);
  replay.Settlement();
  await game.tap(replay.result!.EnterBtn);
}

test('two campaigns, with gold for the wait between, pull a building down', async () => {
  const { game, hall, view } = await beforeHall(9, 500);
  const purse = () => game.player.role.gold + game.player.role.binding_gold;
  const [gold, price] = [purse(), view.getStrikeCost()];
  await campaign(game);
  expect([game.read(view).includes('75%'), view.m_pCDGroup.visible, purse()]).toEqual([true, true, gold - price]);

  await payFor(game);
  expect([view.m_pCDGroup.visible, purse() < gold - price]).toEqual([false, true]);
  await campaign(game);
  expect(game.toasts).toContain(text(598452));
  expect([lumo.UpManager.havePanel, findHouse(game.player, hall)]).toEqual([false, undefined]);
});

test('a campaign whose answer is lost shows by its cooldown', async () => {
  const { game, view } = await beforeHall(9);
  game.loseAnswer('GReqPublicPressure');
  await payFor(game);
  await game.wait(11_000);
  expect(view.m_pCDGroup.visible).toBe(true);
});

test('a lost campaign leads to advice, and the screen below it shows the cooldown', async () => {
  const { game, view } = await beforeHall(9, 0, true);
  await campaign(game);
  expect([game.shows(lumo.TalkFailTipView), view.m_pCDGroup.visible]).toEqual([true, true]);
});

test('the record of a lost campaign leads to the same advice, and asks for no building', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.DevelopmentCommand.DepartmentStaffView);
  await game.tap(text(715080));
  const { items, list } = game.view(lumo.DevelopmentStrikeRecord).m_pListView;
  const lost = items.findIndex(({ rid, win }) => rid === lumo.RoleData.RoleID && !win);
  await game.tap(game.row<DevelopmentStrikeRecordItem>(list, lost).btnSee);
  await leaveReplay(game);
  expect([game.shows(lumo.TalkFailTipView), game.toasts]).toEqual([true, []]);
});

test('a replay that comes after its record was closed does not open', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.DevelopmentCommand.DepartmentStaffView);
  await game.tap(text(715080));
  game.hold('GReqPublicPressureRecordDetail');
  const { list } = game.view(lumo.DevelopmentStrikeRecord).m_pListView;
  await game.tap(game.row<DevelopmentStrikeRecordItem>(list, 0).btnSee);
  await game.close();
  await game.release('GReqPublicPressureRecordDetail');
  await game.wait(200);
  expect(lumo.UpManager.havePanel).toBe(false);
});

test('an owner who has come back meanwhile is safe, and the screen learns of it', async () => {
  const { game, hall, view } = await beforeHall(9);
  presence(findHouse(game.player, hall)!.owner).at = game.player.seconds;
  await payFor(game);
  await game.tap(view.RobbedBtn);
  expect(game.toasts).toContain(text(598451));
  expect(game.requests.filter((name) => name === 'GReqPublicPressure')).toHaveLength(1);
});

test('a seat of the development team is filled from its own department', async () => {
  const game = await play({ like: 'tycoon', given: (player) => (teams(player).seats = {}) });
  await game.open(lumo.DevelopmentCommand.DepartmentStaffView);
  const editor = game.view(lumo.DevelopmentStaffList);
  await game.tap(game.row<DevelopmentStaffItem>(editor.m_pListView.list, 2).m_pNoStaffGroup);
  const row = game.row<DevelopmentSelectStaffItem>(editor.picker!.m_pListView.list, 0);
  const { staff_id } = row.data!;
  await game.tap(row.Button);
  expect(seatsOf(game.player, 8)).toEqual([0, 0, staff_id, 0, 0, 0]);
  expect([editor.picker!.visible, editor.NumsLab.text]).toEqual([false, text(508556, 2, 7)]);
});

test('a seat that is filled late leaves the choice for the next one open', async () => {
  const game = await play({ like: 'tycoon', given: (player) => (teams(player).seats = {}) });
  await game.open(lumo.DevelopmentCommand.DepartmentStaffView);
  const editor = game.view(lumo.DevelopmentStaffList);
  const choose = (seat: number) =>
    game.tap(game.row<DevelopmentStaffItem>(editor.m_pListView.list, seat).m_pNoStaffGroup);
  await choose(0);
  game.hold('GReqDepartmentNegoSet');
  await game.tap(game.row<DevelopmentSelectStaffItem>(editor.picker!.m_pListView.list, 0).Button);
  await game.tap(editor.picker!.m_pBackBtn);
  await choose(1);
  await game.release('GReqDepartmentNegoSet');
  await game.wait(200);
  const [{ staff_id }] = editor.team;
  expect(editor.picker!.visible).toBe(true);
  expect(editor.picker!.m_pListView.items.map((one) => one.staff_id)).not.toContain(staff_id);
});

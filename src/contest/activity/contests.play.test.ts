import { expect, test, vi } from 'vitest';
import { membership } from '../../../practice/clan/membership.ts';
import { seatAs } from '../../../practice/clan/posts.ts';
import { athletics, engage, winsAt } from '../../../practice/contest/athletics.ts';
import { landmarkBonus, landmarkOf, sitDown } from '../../../practice/contest/landmarks.ts';
import { inbox, itemCount, type Player } from '../../../practice/kit/index.ts';
import { insignia } from '../../../practice/social/chat.ts';
import { StaffPostKind, teamOf, unseat } from '../../../practice/staff/roster.ts';
import { play } from '../../../tests/support/play.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { AthleticeWayItem } from '../athletics/AthleticeWayItem.ts';
import { MISSIONS_A_TYPE } from '../athletics/missions.ts';
import type { ClanLandmarkItem } from '../landmarks/ClanLandmarkItem.ts';
import type { ClanActivityItem } from './ClanActivityItem.ts';

type Game = Awaited<ReturnType<typeof play>>;

const asMember = (more: (player: Player) => unknown = () => {}) =>
  play({
    given(player) {
      seatAs(player, ClanPosition.Member);
      more(player);
    },
  });

async function watch(game: Game): Promise<void> {
  const replay = game.view(lumo.AthleticeVsView);
  replay.Settlement();
  await game.wait(1500);
  await game.tap(replay.result!.EnterBtn);
}

const frontier = () => [lumo.ClanInfo.PassedType, lumo.ClanInfo.PassedStage, lumo.ClanInfo.Times];

test('from the activity tab, a won mission opens the next building', async () => {
  const game = await asMember((player) => (athletics(player).beaten = 0));
  lumo.ClanMudule.INFO_TAG = 3;
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  await game.tap(game.row<ClanActivityItem>(game.view(lumo.ClanActivitySubView).activities.list, 2).grpBanner);
  const view = game.view(lumo.AthleticsSubView);
  const second = () => (view.m_pPageView.currentPageView as AthleticeWayItem).missions[1];
  await game.tap(second().imgIcon);
  expect(game.toasts.at(-1)).toContain(text(308711));

  const cash = game.player.role.cash;
  await game.tap(view.Challenge);
  await watch(game);
  expect([frontier(), second().isLocked]).toEqual([[1, 2, 9], false]);
  expect(game.player.role.cash).toBeGreaterThanOrEqual(cash + 8000);
});

test('a win of which the answer was lost leads on to the next building all the same', async () => {
  const game = await asMember((player) => (athletics(player).beaten = 0));
  await game.open(lumo.ClanCommand.AthleticsSubView, 0);
  const { Challenge } = game.view(lumo.AthleticsSubView);
  game.loseAnswer('GReqClanPve');
  await game.tap(Challenge);
  await game.skip({ seconds: 15 });
  await game.wait(3000);
  await game.tap(Challenge);
  expect(athletics(game.player).beaten).toBe(2);
});

test('a defeat costs a challenge and leads to the advice', async () => {
  const game = await asMember((player) => (athletics(player).beaten = 15));
  await game.open(lumo.ClanCommand.AthleticsSubView, 0);
  await game.tap(game.view(lumo.AthleticsSubView).Challenge);
  await watch(game);
  expect([frontier(), game.shows(lumo.TalkFailTipView)]).toEqual([[3, 5, 9], true]);
});

test('after a win on an earlier page, the page that shows is the one that is fought', async () => {
  const game = await play({ like: 'tycoon', given: (player) => (athletics(player).beaten = 9) });
  await game.open(lumo.ClanCommand.AthleticsSubView, 0);
  const view = game.view(lumo.AthleticsSubView);
  await game.drag(view.m_pPageView, { by: { x: 400 } });
  await game.wait(600);
  expect([lumo.ClanInfo.Type, lumo.ClanInfo.Stage]).toEqual([1, 1]);
  lumo.ClanMudule.SendClanInfo();
  await game.until(() => lumo.ClanInfo.Type === 2);
  await game.tap(view.Challenge);
  await watch(game);
  expect(frontier()).toEqual([2, 5, 9]);
  await game.tap(view.Challenge);
  expect([frontier(), view.m_pPageView.nowPage]).toEqual([[3, 1, 8], 2]);
});

test('the win that passes a stage leads back to the list without a replay', async () => {
  const game = await asMember();
  await game.open(lumo.ClanCommand.TeamAthleticsSubView, { stage: 1 });
  const view = game.view(lumo.TeamAthleticsSubView);
  expect(view.opponents!.selected).toBe(2);
  await game.tap(view.opponents!.items[0]);
  await game.tap(view.opponents!.ChallengeBtn);
  expect(game.toasts.at(-1)).toBe(text(308312));
  await game.tap(view.opponents!.items[1]);
  await game.tap(view.opponents!.ChallengeBtn);
  expect([view.grpStage.visible, view.way.list.items[0].progress, lumo.ClanInfo.GveTimes]).toEqual([false, 3, 4]);
});

test('a call for help is announced only when taken, and a clan-mate answers it with a win', async () => {
  const game = await play({ like: 'tycoon', given: (player) => engage(player, 2, 1, true) });
  await game.open(lumo.ClanCommand.TeamAthleticsSubView, { stage: 2 });
  const { ChallengeBtn } = game.view(lumo.TeamAthleticsSubView).opponents!;
  game.refuse('GReqPushingMessage');
  await game.tap(ChallengeBtn);
  await game.confirm();
  expect(game.toasts).not.toContain(text(321684));

  game.world.isLively = true;
  await game.tap(ChallengeBtn);
  await game.confirm();
  await game.tap(ChallengeBtn);
  expect(game.toasts.slice(-2)).toEqual([text(321684), text(307385)]);
  await game.skip({ seconds: 20 });
  expect(winsAt(game.player, 2)).toHaveLength(2);
});

test('the third seat brings the landmark, until the seats run out', async () => {
  const game = await asMember();
  await game.open(lumo.ClanCommand.ClanLandmarkMainView, 1);
  const view = game.view(lumo.ClanLandmarkMainView);
  expect([view.btnCall.whyNot, view.btnClan.whyNot]).toEqual([null, text(312215)]);
  const againstComputer = vi.spyOn(lumo.ClanUtil, 'IsFrightingNPC');
  await game.tap(view.btnAction);
  expect(againstComputer).toHaveReturnedWith(true);
  await watch(game);
  expect([view.btnCall.whyNot, view.btnClan.whyNot]).toEqual([text('landmark.secured'), null]);
  const held = () => [landmarkBonus(game.player), insignia(game.player).clan_land_mark_id];
  expect([view.tagControl.visible, held()]).toEqual([true, [10, [1]]]);
  await game.skip({ minutes: 31 });
  expect(held()).toEqual([0, []]);
});

test('the list of landmarks tells the seats and the time that the landmark itself tells', async () => {
  const game = await asMember();
  const compare = async () => {
    await game.open(lumo.ClanCommand.ClanLandmarkView);
    const row = game.row<ClanLandmarkItem>(game.view(lumo.ClanLandmarkPanel).landmarks.list, 0);
    const listed = [row.lblSeated.text, row.grpHeld.visible];
    await game.open(lumo.ClanCommand.ClanLandmarkMainView, 1);
    const { lblSeated, grpOwnTime } = game.view(lumo.ClanLandmarkMainView);
    expect(listed).toEqual([lblSeated.text, grpOwnTime.visible]);
    return listed;
  };
  expect(await compare()).toEqual(['2', false]);
  await game.tap(game.view(lumo.ClanLandmarkMainView).btnAction);
  await watch(game);
  expect(await compare()).toEqual(['3', true]);
});

test('the bubble over the chosen landmark seat goes while the seats are scrolled', async () => {
  const game = await asMember();
  await game.open(lumo.ClanCommand.ClanLandmarkMainView, 1);
  const { grpTip, imgTipArrow, scroller } = game.view(lumo.ClanLandmarkMainView);
  expect([grpTip.visible, imgTipArrow.visible]).toEqual([true, true]);
  scroller.scrollX = 40;
  expect([grpTip.visible, imgTipArrow.visible]).toEqual([false, false]);
});

test('a seat that a rival was quicker to take shows him', async () => {
  const game = await asMember();
  await game.open(lumo.ClanCommand.ClanLandmarkMainView, 1);
  const view = game.view(lumo.ClanLandmarkMainView);
  expect(view.seats[0].holder).toBeUndefined();
  const rival = game.world.rivals.find((one) => membership(one).clan_id !== membership(game.player).clan_id)!;
  game.world.act(() => sitDown(rival, landmarkOf(game.player, 1), 1));
  await game.tap(view.btnAction);
  await game.until(() => view.seats[0].holder?.rid === rival.role.rid);
});

test('protection is lifted for items, or runs out by itself', async () => {
  const game = await play({ like: 'tycoon' });
  const orders = itemCount(game.player, 9006);
  await game.open(lumo.ClanCommand.ClanLandmarkMainView, 3);
  let view = game.view(lumo.ClanLandmarkMainView);
  await game.tap(view.seats[2]);
  await game.tap(view.btnAction);
  await game.tap(game.view(lumo.ClanDonationBagView).btnAction);
  expect([itemCount(game.player, 9006), view.btnAction.text]).toEqual([orders - 2, text(312210)]);
  expect(landmarkOf(game.player, 3).seats.every(({ protect_time }) => !protect_time)).toBe(true);

  await game.close();
  await game.open(lumo.ClanCommand.ClanLandmarkMainView, 1);
  view = game.view(lumo.ClanLandmarkMainView);
  await game.tap(view.seats[2]);
  expect(view.btnAction.text).toBe(text(312216));
  await game.skip({ minutes: 6 });
  expect(view.btnAction.text).toBe(text(312210));

  await game.tap(view.seats[0]);
  await game.drag(view.scroller, { by: { x: -300 } });
  expect([view.scroller.scrollX > 0, view.grpTip.visible]).toEqual([true, false]);
});

test('seats tell their times rightly to a company whose clock the desk has moved', async () => {
  const game = await asMember((player) => (player.clockOffset += 9 * 3_600_000));
  await game.open(lumo.ClanCommand.ClanLandmarkMainView, 1);
  const view = game.view(lumo.ClanLandmarkMainView);
  await game.tap(view.seats[2]);
  expect([view.lblTip.text, view.btnAction.text]).toEqual([expect.stringMatching(/00:05:0\d/), text(312216)]);
});

test('a rival takes an unprotected seat, and the secretary tells of it', async () => {
  const game = await asMember((player) => {
    // Nobody expels a president for idling.
    seatAs(player, ClanPosition.President);
    sitDown(player, landmarkOf(player, 1), 1, { isProtected: false });
    for (const member of teamOf(player, StaffPostKind.Contest)) unseat(player, member);
  });
  game.world.isLively = true;
  for (let raids = 0; raids < 5; raids++) await game.skip({ minutes: 4 });
  game.world.isLively = false;
  expect(JSON.stringify(inbox(game.player))).toContain(`"type":${SecretaryType.RClanLandMarkSeatBeRob}`);
  await game.open(lumo.ClanCommand.ClanLandmarkMainView, 1);
  expect(game.view(lumo.ClanLandmarkMainView).grpOwnTime.visible).toBe(false);
});

test('over a new line the player keeps the building and the opponent that he has turned to', async () => {
  const game = await asMember((player) => (athletics(player).beaten = 2 * MISSIONS_A_TYPE));
  const { ClanCommand } = lumo;
  await game.open(ClanCommand.AthleticsSubView);
  const { m_pPageView: buildings } = game.view(lumo.AthleticsSubView);
  expect(buildings.nowPage).toBe(2);
  buildings.switchPage(0);
  await game.lookAway(() => {});
  await game.wait(4000);
  expect(buildings.nowPage).toBe(0);

  await game.open(ClanCommand.TeamAthleticsSubView, { stage: 1 });
  const opponents = game.view(lumo.TeamAthleticsSubView).opponents!;
  const other = opponents.items.findLast(({ visible }) => visible)!;
  await game.tap(other);
  await game.lookAway(() => {});
  await game.wait(4000);
  expect(opponents.selected).toBe(other.opponent);
});

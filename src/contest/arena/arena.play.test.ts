/*
 * Plays the arena through the real panels against the practice server, from the hall to the
 * verdict, the records and the pay. The helpers at the top prepare a clan member, seat the player
 * on a post, open a level and watch a fight to its end. The tests then compare three things: what
 * the view shows, what the client keeps in viewData and ClanArenaData, and what the practice world
 * holds.
 */
import { expect, test } from 'vitest';
import { seatAs } from '../../../practice/clan/posts.ts';
import { handOver, ownScore, postOf, round, searches } from '../../../practice/contest/arena.ts';
import { inbox, type Player } from '../../../practice/kit/index.ts';
import { StaffPostKind, teamOf, unseat } from '../../../practice/staff/roster.ts';
import { play } from '../../../tests/support/play.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ClanArenalRecordItem } from './ClanArenalRecord.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * The player joins the clan before more runs, so a test can seat or equip a member. Without at, no
 * start time is passed on to play.
 */
const asMember = (more?: (player: Player) => unknown, at?: Date) =>
  play({
    ...(at && { at: Number(at) }),
    given(player) {
      seatAs(player, ClanPosition.Member);
      more?.(player);
    },
  });

/**
 * Makes a step for asMember that hands the player the first post of a level. It counts on the
 * round having a post of that type.
 */
const seated =
  (type: number) =>
  (player: Player): void =>
    handOver(
      player,
      round(player).posts.find((post) => post.type === type)!,
      player.role.rid,
    );

/**
 * The level is the row in the hall, counted from 0, so row 1 opens the level of type 2.
 */
async function enter(game: Game, level = 0) {
  await game.open(lumo.ClanCommand.ClanArenaView);
  await game.tap(game.row(game.view(lumo.ClanArenaLevelList).levels.list, level));
  return game.view(lumo.ClanArenaMaching);
}

/** Watches the fight to its end, and gives the verdict. */
async function watch(game: Game) {
  await game.until(() => game.shows(lumo.AthleticeVsView));
  const replay = game.view(lumo.AthleticeVsView);
  // Settles the battle directly instead of waiting for it to play out; the result can be closed
  // after a short wait.
  replay.Settlement();
  await game.wait(700);
  await game.tap(replay.result!.EnterBtn);
  return String(await game.celebrate());
}

test('a refused search leaves the button free; the next finds a post, and a win holds it', async () => {
  const game = await asMember();
  const view = await enter(game);
  const posts = view.viewData.occupy_num;
  game.refuse('GReqClanArenaSearch', 18073);
  await game.tap(view.btnSearch);
  await game.wait(2300);
  expect(game.toasts).toContain(text(322581));

  await game.tap(view.btnSearch);
  const verdict = await watch(game);
  const { position } = postOf(game.player)!;
  expect(verdict).toContain(text(322509, position));
  expect(view.viewData).toMatchObject({ position, occupy_num: posts + 1 });
  // The player starts with 5 searches. The label says 4 after two taps, so the refused search has
  // cost nothing.
  expect([view.lblHolding.text, view.lblSearches.text]).toEqual([text(322505, position), `${text(322507)}4`]);
  // The button is gray by now, yet the tap must still be answered with the reason.
  await game.tap(view.btnSearch);
  expect(game.toasts.at(-1)).toBe(text(322583));
});

// The fight takes place on the fourth level, where the player's team is expected to lose without a
// point. The same fight must then be the first row of the records and be replayable from there.
test('a defeat is told although the replay calls nobody, and is kept in the records', async () => {
  const game = await asMember();
  const view = await enter(game, 3);
  await game.tap(view.btnSearch);
  expect(await watch(game)).toContain(text(322510));
  expect([view.viewData.position, view.grpVacant.visible, view.grpHead.visible]).toEqual([0, true, false]);

  lumo.UpManager.history();
  await game.wait(500);
  await game.tap(text(322450));
  await game.tap(game.row<ClanArenalRecordItem>(game.view(lumo.ClanArenalRecord).records.list, 0).btnReplay);
  expect(game.view(lumo.AthleticeVsView).viewData.battle?.atk_point).toBe(0);
});

test.for(['refused', 'left'] as const)('a post that was found is not held when the fight is %s', async (how) => {
  const game = await asMember();
  const view = await enter(game);
  const level = view.viewData;
  await game.tap(view.btnSearch);
  // The position is filled as soon as a post is found, before the fight. The wait of 3000 ms then
  // passes the moment at 2500 ms when the fight would be asked for.
  expect(level.position).toBeGreaterThan(0);
  if (how === 'refused') game.refuse('GReqClanArenaRob');
  else lumo.UpManager.history();
  await game.wait(3000);
  // Both ways the provisional position is taken back, but the search that found the post stays
  // spent: 5 - 1 = 4.
  expect([level.position, postOf(game.player), lumo.ClanArenaData.SearchTime]).toEqual([0, undefined, 4]);
});

test.for([
  [seated(2), (): string => text(322582, text(322002))],
  [(player: Player): void => void (searches(player).left = 0), (): string => text(322584)],
] as const)('a search that cannot be made says why (%#)', async ([given, why]) => {
  const game = await asMember(given);
  await game.tap((await enter(game)).btnSearch);
  expect([game.toasts.at(-1), searches(game.player).made]).toEqual([why(), 0]);
});

// With one seat of the contest team empty, the search asks to go to the team tab. Coming back to
// the arena tab must show the level of type 2 again, not the first.
test('an incomplete team leads to its tab, and the level stays the same', async () => {
  const game = await asMember((player) => unseat(player, teamOf(player, StaffPostKind.Contest)[0]));
  await enter(game, 1);
  await game.wait(600);
  await game.confirm();
  expect(game.shows(lumo.EditTeamSubView)).toBe(true);
  await game.tap(text(322400));
  expect(game.view(lumo.ClanArenaMaching).lblLevel.text).toBe(text(322002));
});

// Three earlier purchases make the fourth price, 50, the first to be paid, then 80, and after that
// 80 again. With 3 searches for each purchase the count ends at 5 + 3 + 3 = 11, and 130 leaves the
// purse although it holds no plain gold at the start.
test('searches grow dearer up to the last price, and the new price shows at once; binding gold pays, too', async () => {
  const game = await asMember((player) => {
    searches(player).purchases = 3;
    Object.assign(player.role, { gold: 0, binding_gold: 200 });
  });
  const view = await enter(game);
  const purse = () => game.player.role.gold + game.player.role.binding_gold;
  const gold = purse();
  for (const price of [50, 80]) {
    expect(view.lblPrice.text).toBe(text(322508, price, 3));
    await game.tap(view.btnBuy);
  }
  await game.wait(600);
  expect([view.lblPrice.text, view.lblSearches.text]).toEqual([text(322508, 80, 3), `${text(322507)}11`]);
  expect(purse()).toBe(gold - 130);
});

// The first two minutes bring 2 points while the window is open. Two more minutes carry the clock
// past the close, where the view leaves for the activities tab, the mail brings 8 silver, and the
// hall no longer opens.
test('a post earns by the minute until the window closes, and is then paid by mail', async () => {
  const game = await asMember(seated(2), new Date(2026, 0, 5, 11, 51, 10));
  const view = await enter(game, 1);
  await game.skip({ minutes: 2 });
  await game.wait(1100);
  expect(view.lblScore.text).toBe(`${text(322504)}2`);

  await game.skip({ minutes: 2 });
  await game.wait(1100);
  expect(lumo.UpManager.CurrentPanel).toMatchObject({ y_TabBar: { selectedIndex: 3 } });
  expect(inbox(game.player).mails.find(({ type }) => type === SecretaryType.MClanFight)?.goods).toEqual({ silver: 8 });
  notify(lumo.ClanCommand.ClanArenaView);
  await game.wait(100);
  expect(game.toasts.at(-1)).toBe(text(320481));
});

test('a company whose own clock runs ahead neither ends the round early nor takes points from others', async () => {
  const game = await asMember(undefined, new Date(2026, 0, 5, 11, 0));
  const [rival] = game.world.rivals;
  // The rival's clock shows 11:50 at the start and reaches 12:00 during the test, while the game's
  // own clock only gets to 11:10.
  rival.clockOffset = 50 * 60_000;
  const post = round(rival).posts.find(({ type }) => type === 2)!;
  handOver(rival, post, rival.role.rid);
  // The post goes to the rival first and at once to the player, so the rival must end with 0
  // points and the player with one for each of the 10 minutes.
  handOver(game.player, post, game.player.role.rid);
  await game.skip({ minutes: 10 });
  expect([postOf(game.player), ownScore(rival, 2), ownScore(game.player, 2)]).toEqual([post, 0, 10]);
});

test('a fight is seen to its end, although the window closes meanwhile', async () => {
  const game = await asMember(undefined, new Date(2026, 0, 5, 11, 54, 50));
  const view = await enter(game);
  await game.tap(view.btnSearch);
  await game.until(() => game.shows(lumo.AthleticeVsView));
  // The clock runs out during this wait, but the phase is not idle, so the battle view must stay.
  // Only after the verdict does the next tick leave for the activities.
  await game.wait(9000);
  expect([view.lblTime.text.slice(-8), game.shows(lumo.AthleticeVsView)]).toEqual(['00:00:00', true]);
  await watch(game);
  await game.wait(1100);
  expect(game.shows(lumo.ClanActivitySubView)).toBe(true);
});

test('a rival soon attacks the post', async () => {
  const game = await asMember((player) => {
    // The world is lively only while the post is handed over.
    player.world.isLively = true;
    seated(4)(player);
    player.world.isLively = false;
  });
  const view = await enter(game, 3);
  await game.skip({ minutes: 5 });
  await game.tap(text(322450));
  expect(game.read()).toContain('夺走了席位');
  await game.tap(text(322400));
  // Coming back to the tab refreshes the level, which brings the empty plot. The score is 4 after
  // five minutes, so earning stopped when the post was lost.
  expect([view.grpVacant.visible, view.viewData.score]).toEqual([true, 4]);
});

test('the call to the clan costs silver and is said in its channel', async () => {
  const game = await asMember();
  const view = await enter(game);
  const { silver } = game.player.role;
  await game.tap(view.btnCall);
  await game.confirm();
  expect([game.player.role.silver, game.toasts.at(-1)]).toEqual([silver - 20, text(321684)]);
  expect(JSON.stringify(game.requests)).toContain('GReqGroupChat');
});

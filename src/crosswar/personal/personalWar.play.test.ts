/*
 * Plays the personal war through its screens against the practice server: a season is set to a
 * wanted stage, the clock is skipped onwards, and controls are tapped as a player would tap them.
 * Many expectations hold what the client shows or keeps in PCWData against the practice season and
 * purse, so that an answer counted twice or not at all comes to light. Within a test each step
 * goes on from the state that the last one left, so the order of the steps matters.
 */
import { expect, test } from 'vitest';
import { contender } from '../../../practice/contest/guests.ts';
import { inbox, itemCount } from '../../../practice/kit/index.ts';
import { championOf } from '../../../practice/personalwar/knockout.ts';
import { seasonAt } from '../../../practice/personalwar/rehearsal.ts';
import { purse, season, startOf } from '../../../practice/personalwar/war.ts';
import { followLink, openMail } from '../../../tests/support/mailbox.ts';
import { play, type PlayOptions } from '../../../tests/support/play.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import { PCWST } from './stages.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * Looked up afresh at each call, because the entry goes away when the season ends and comes back
 * with the next one.
 */
const button = () => lumo.MenuBtnData.btnList?.get('PersonalCrossWar');
/**
 * The ids of the lines that are drawn as won, in the order of winPath. It tells by the picture's
 * name, so it depends on the image being the first child of its path group and on Win being part
 * of the source.
 */
const lit = (view: InstanceType<typeof lumo.PCWKnockoutView>) =>
  lumo.PCWData.winPath.filter((id) => String((view[`path_${id}`].children[0] as Image).source).includes('Win'));

/**
 * Starts a game whose season already stands the given seconds into a stage, and opens the war by
 * its menu button. With takesPart false the player has yet to sign up.
 */
async function enter(stage: PCWST, seconds = 0, takesPart = true, options: PlayOptions = {}): Promise<Game> {
  // given comes after the options are spread, so a given among the options would be overridden.
  const game = await play({ ...options, given: (player) => seasonAt(player, stage, seconds, takesPart) });
  await game.skip({ seconds: 3 });
  button()!.command();
  await game.wait(400);
  return game;
}

/**
 * Moves the clock to a moment of a stage, counted from the stage's start. The extra second puts it
 * safely past the boundary: for a stage that starts at 600, with 10 seconds wanted and the clock
 * at 560, it skips 51. The short wait then lets the screens follow.
 */
async function skipTo(game: Game, stage: PCWST, seconds = 0): Promise<void> {
  await game.skip({ seconds: startOf(game.player, stage) + seconds + 1 - game.player.seconds });
  await game.wait(300);
}

/**
 * Settles the replay before closing it, as the coins of a match are held back until its replay is
 * over.
 */
async function leaveReplay(game: Game): Promise<void> {
  const replay = game.view(lumo.AthleticeVsView);
  replay.Settlement();
  replay.closeView();
  await game.wait(200);
}

/**
 * Works only while the arena is shown, a race is on and matches are left; otherwise no replay
 * opens for leaveReplay to find.
 */
async function match(game: Game): Promise<void> {
  await game.tap(game.view(lumo.PCWArenaView).btn_left);
  await leaveReplay(game);
}

test('a whole season is played with the screen open, each stage taking the place of the last', async () => {
  // Where names are odd, both finalists may have the same.
  const game = await enter(PCWST.SIGNUP, 0, false, { manners: '' });
  const { PCWData, UpManager } = lumo;
  const silver = game.player.role.silver;
  await game.tap(game.view(lumo.PCWApplyView).btn_apply);
  expect([game.read(), lumo.RoleData.Silver]).toEqual([expect.stringContaining(text(717103)), silver - 200]);

  // One second into the stage the matches have not begun, so the button is gray and a tap brings
  // the notice 717217 instead of a replay.
  await skipTo(game, PCWST.POINT_RACE_CG);
  const arena = game.view(lumo.PCWArenaView);
  await game.tap(arena.btn_left);
  expect([UpManager.panelSize, arena.btn_left.gray, game.toasts.at(-1)]).toEqual([0, true, text(717217)]);
  // The third card stands for group 3, whose name is text 717202 + 3 = 717205.
  await game.tap(arena.grp_group.children[2]);
  expect([lumo.PCWModel.group_id, game.read()]).toEqual([3, expect.stringContaining(text(717205))]);
  UpManager.history();
  for (const race of [PCWST.POINT_RACE_CG, PCWST.SENIOR_RACE_CG]) {
    await skipTo(game, race, 10);
    expect([game.view(lumo.PCWArenaView), PCWData.score, arena.btn_left.gray]).toEqual([arena, 0, false]);
    // Five matches use up what a race gives, so the next tap must be turned down with 717216.
    for (let n = 0; n < 5; n++) await match(game);
    await game.tap(arena.btn_left);
    expect([game.toasts.at(-1), PCWData.score]).toEqual([text(717216), season(game.player).race.score]);
    // By now the race has been decided. Each race has its own words for those who go on, 717114
    // after the group race and 717116 after the senior one.
    await skipTo(game, race, 155);
    expect(arena.label_tip.text).toBe(text(race === PCWST.POINT_RACE_CG ? 717114 : 717116));
  }

  // Two rounds can be seen at this moment, which is not yet enough to light a line or to show ring
  // 5.
  await skipTo(game, PCWST.QUARTER_RACE_CG, 90);
  const bracket = game.view(lumo.PCWKnockoutView);
  expect([UpManager.panelSize, lit(bracket), bracket.ring_1.canSeeNum, bracket.ring_5.visible]).toEqual([
    0,
    [],
    2,
    false,
  ]);
  await game.tap(bracket.img_hot);
  // The player is himself among the candidates and votes for himself. His row is searched for,
  // since its place in the list is not fixed here.
  const pick = game.view(lumo.PCWBetView).list_bet.items.findIndex(({ rid }) => rid === game.player.role.rid);
  await game.tap(game.row(game.view(lumo.PCWBetView).list_bet.list, pick));
  const vote = game.view(lumo.PCWBetSubView);
  const votes = Number(vote.lbl_hot.text);
  await game.tap(vote.btn_bet);
  // The second tap must not count: the votes may rise by one only.
  await game.tap(vote.btn_bet);
  expect([Number(vote.lbl_hot.text), season(game.player).vote]).toEqual([votes + 1, game.player.role.rid]);
  expect(game.toasts.at(-1)).toContain(game.player.role.nick);
  UpManager.history();
  UpManager.history();

  // Stage, lines lit by then and finalists named. The four winners of the first rings light 4
  // lines, the next two winners make 6, and the champion makes 7.
  for (const [stage, lines, finalists] of [
    [4, 4, 0],
    [5, 6, 2],
    [6, 7, 2],
  ]) {
    await skipTo(game, stage, 150);
    expect([game.view(lumo.PCWKnockoutView), lit(bracket).length]).toEqual([bracket, lines]);
    const names = [bracket.lbl_finalist_top.text, bracket.lbl_finalist_bottom.text];
    // Empty names are dropped first, and the set would shrink to one if both seats showed the same
    // finalist.
    expect(new Set(names.filter(Boolean)).size).toBe(finalists);
  }
  const champion = contender(game.world, championOf(game.player)).role.nick;
  expect([bracket.group_champion.visible, bracket.lbl_champion.text]).toEqual([
    true,
    expect.stringContaining(champion),
  ]);
  // Seven rings give seven wins: four players lose at once, two win one, the loser of the final
  // has two and the champion three.
  expect([...PCWData.competitorsInfo.values()].map(({ winCount }) => winCount).sort()).toEqual([
    0, 0, 0, 0, 1, 1, 2, 3,
  ]);

  await skipTo(game, PCWST.SHOW_TIME_CG);
  const stage = game.view(lumo.WorshipChampionView);
  const coins = PCWData.coin;
  await game.tap(stage.m_comBtn);
  // A second bow on the same day of honours brings the notice 717266 and no more coins, so both
  // sides count 30 once.
  await game.tap(stage.m_comBtn);
  expect([UpManager.panelSize, game.toasts.at(-1)]).toEqual([0, text(717266)]);
  expect([PCWData.coin, purse(game.player).coin]).toEqual([coins + 30, coins + 30]);
  expect(inbox(game.player).mails[0].type).toBe(SecretaryType.PCWResultShow);

  await skipTo(game, PCWST.RACE_END);
  await game.close();
  expect(button()).toBeUndefined();
  // A tap that came just before.
  lumo.PCWModel.enter();
  await game.wait(300);
  expect(game.toasts.at(-1)).toBe(text(717269));
  // Half a minute after the end the button is back for a new season, but no panel may open by
  // itself.
  await skipTo(game, PCWST.RACE_END, 31);
  expect([button()?.name, UpManager.havePanel]).toEqual(['PersonalCrossWar', false]);

  // The results invite to the next season, and whoever dawdles hears that he is too late.
  await followLink(game, await openMail(game, SecretaryType.PCWResultShow), '121,0');
  expect(game.obstacle(game.view(lumo.PCWApplyView).btn_apply)).toBeFalsy();
  // The player has not signed up for the new season, so the stage moves on without him and the
  // arena tells him when this race ends.
  await skipTo(game, PCWST.POINT_RACE_CG);
  const end = lumo.PCWData.whenBegins(PCWST.RACE_END);
  expect([game.toasts.at(-1), game.view(lumo.PCWArenaView).label_tip.text]).toEqual([text(717131), text(717112, end)]);
});

// News of a stage still reaches the data after the war is closed. Only the opening of a panel has
// to stay away.
test('once the player has closed the war, its stages open nothing', async () => {
  const game = await enter(PCWST.SIGNUP);
  await skipTo(game, PCWST.POINT_RACE_CG);
  await game.close();
  await skipTo(game, PCWST.SENIOR_RACE_CG);
  expect([lumo.UpManager.havePanel, lumo.PCWData.activityStepType]).toEqual([false, PCWST.SENIOR_RACE_CG]);
});

test("a stage's record opens its view though it overtakes the news of the stage, but not for who has just left", async () => {
  const game = await enter(PCWST.POINT_RACE_CG);
  const record = game.view(lumo.PCWArenaView).data as never;
  await game.close();
  // Pushes the news of a stage as the server would, for a player who is signed up and still in the
  // running.
  const stage = (step_type: PCWST) =>
    game.push('GResIndividualCombatMain', { step_type, max_step_type: step_type, is_apply: true });
  await stage(PCWST.SIGNUP);
  // The record is ahead of its stage here, so it opens nothing yet; it has to be kept until the
  // news of the stage arrives.
  await game.push('GResIndividualCombatGroupPoint', record);
  expect(lumo.UpManager.havePanel).toBe(false);
  await stage(PCWST.POINT_RACE_CG);
  expect(game.shows(lumo.PCWArenaView)).toBe(true);

  // With this request held, the player leaves while the stage still fits the record. The record
  // alone must not bring him back.
  game.hold('GReqIndividualCombatMain');
  await game.close();
  await game.push('GResIndividualCombatGroupPoint', record);
  expect(lumo.UpManager.havePanel).toBe(false);
});

// A race lasts more than a minute, so a season that starts at 23:59 passes midnight before the
// senior race. The other case has a ranking lying over the arena when the stage changes.
test.each([
  { when: 'midnight passes', at: +new Date(2026, 4, 20, 23, 59), reads: false },
  { when: 'a race begins over a ranking that he reads', reads: true },
])('the stages go on for whoever has the war open while $when', async ({ at, reads }) => {
  const game = await enter(PCWST.POINT_RACE_CG, 0, true, { at });
  if (reads) await game.tap(game.view(lumo.PCWArenaView).grp_group.children[1]);
  await skipTo(game, PCWST.SENIOR_RACE_CG);
  expect(game.view(lumo.PCWArenaView).lbl_title.text).toBe(text(717231));
  await skipTo(game, PCWST.QUARTER_RACE_CG);
  expect(game.shows(lumo.PCWKnockoutView)).toBe(true);
});

// Only the first request is refused. The second is accepted, and then the purse already holds
// coins while the client still shows 0 until the replay has been left.
test('a refused match locks nothing; coins wait for the replay, and more matches can be bought', async () => {
  const game = await enter(PCWST.POINT_RACE_CG, 20);
  const arena = game.view(lumo.PCWArenaView);
  game.refuse('GReqIndividualCombatMatch');
  await game.tap(arena.btn_left);
  expect([arena.canMatch, lumo.PCWData.IsStopPlayCoin]).toEqual([true, false]);
  await game.tap(arena.btn_left);
  expect([lumo.PCWData.coin, purse(game.player).coin > 0]).toEqual([0, true]);
  await leaveReplay(game);
  expect(lumo.PCWData.coin).toBe(purse(game.player).coin);

  await game.tap(arena.btn_addPkTimes);
  await game.confirm();
  // Going to another tab and back hands the arena its old record again, which must not undo the
  // purchase. Of 5 matches one is fought and two are bought, which leaves 6.
  await game.tap(lumo.UpManager.getTabViewWithIndex(1)!);
  await game.tap(lumo.UpManager.getTabViewWithIndex(0)!);
  expect([arena.label_count.text, season(game.player).race.times]).toEqual([`${text(717215)}6`, 6]);
});

// The server has counted the match although its answer never arrives, so the arena must come to 4
// matches by other news and free its button again.
test.each([undefined, 'early'])('a match and a purchase count though their answers are lost, %s', async (manners) => {
  const game = await enter(PCWST.POINT_RACE_CG, 20, true, { manners });
  const arena = game.view(lumo.PCWArenaView);
  game.loseAnswer('GReqIndividualCombatMatch');
  await game.tap(arena.btn_left);
  await game.until(() => arena.data.times === 4);
  expect([arena.canMatch, arena.label_score.text]).toEqual([true, expect.stringContaining(`${lumo.PCWData.score}`)]);

  game.loseAnswer('GReqIndividualCombatBuy');
  await game.tap(arena.btn_addPkTimes);
  await game.confirm();
  await game.until(() => arena.data.bought_times === 1);
  expect(arena.data.times).toBe(season(game.player).race.times);
});

test('a vote, a purchase and a bow whose answers were lost are not asked for again', async () => {
  const game = await enter(PCWST.QUARTER_RACE_CG, 30);
  await game.tap(game.view(lumo.PCWKnockoutView).img_hot);
  await game.tap(game.row(game.view(lumo.PCWBetView).list_bet.list, 0));
  const { btn_bet } = game.view(lumo.PCWBetSubView);
  game.loseAnswer('GReqIndividualCombatVote');
  await game.tap(btn_bet);
  await game.until(() => btn_bet.gray);

  // Sets the purse on the server's side only. The purchase is then asked of the model directly,
  // without opening the shop.
  purse(game.player).coin = 500;
  game.loseAnswer('GReqIndividualCombatShop');
  lumo.PCWModel.GReqIndividualCombatShop(5, 1);
  await game.until(() => lumo.PCWData.getBoughtTimes(5) === 1);

  await skipTo(game, PCWST.SHOW_TIME_CG);
  const { m_comBtn } = game.view(lumo.WorshipChampionView);
  game.loseAnswer('GReqIndividualCombatWorship');
  await game.tap(m_comBtn);
  await game.until(() => m_comBtn.gray);
});

// The second match belongs to the group race but its replay is left in the senior race. The new
// race must keep all 5 matches and a score of 0.
test('a result that is left open into the next race takes nothing of that race', async () => {
  const game = await enter(PCWST.POINT_RACE_CG, 20);
  const arena = game.view(lumo.PCWArenaView);
  await match(game);
  await game.tap(arena.btn_left);
  await skipTo(game, PCWST.SENIOR_RACE_CG, 10);
  await leaveReplay(game);
  expect([arena.data.times, lumo.PCWData.score]).toEqual([5, 0]);
});

test('a ring replays the rounds that have been fought, and counts its winner once', async () => {
  const game = await enter(PCWST.QUARTER_RACE_CG, 90);
  const bracket = game.view(lumo.PCWKnockoutView);
  await game.tap(bracket.ring_4.m_pRecord);
  // The third round has not been fought yet, so choosing it leaves the menu open and starts no
  // replay. The second round does, and is bouts[1] when counted from zero.
  await game.tap(text(717246));
  expect([lumo.UIMenuManager.Instance.isShow(), game.shows(lumo.AthleticeVsView)]).toEqual([true, false]);
  await game.tap(text(717245));
  expect(game.view(lumo.AthleticeVsView).viewData.battle).toMatchObject({
    atk_point: season(game.player).rings[3].bouts[1].atk_point,
  });
  await leaveReplay(game);
  expect([lumo.UIMenuManager.Instance.isShow(), bracket.ring_4.m_pBg.visible]).toEqual([false, false]);
  await game.tap(bracket.ring_4.m_pRecord);
  // A message that comes over the open menu has to take the menu and the ring's backdrop away with
  // it, just as a replay does.
  lumo.UpManager.tell('News');
  await game.confirm();
  expect([lumo.UIMenuManager.Instance.isShow(), bracket.ring_4.m_pBg.visible]).toEqual([false, false]);

  const bySeed = (rank: number) => [...lumo.PCWData.competitorsInfo.values()].find((one) => one.rank === rank)!;
  const side = (rank: number, score: number) => ({ rid: bySeed(rank).rid, server_id: bySeed(rank).server_id, score });
  // Ring 2 is decided by 2 to 1, while ring 3 stands at 1 to 1 and so must light nothing.
  const rings = [
    { ring_id: 2, infos: [side(7, 2), side(2, 1)] },
    { ring_id: 3, infos: [side(6, 1), side(3, 1)] },
  ];
  // The same news comes twice, yet seed 7 may be credited with one win only.
  for (let n = 0; n < 2; n++) await game.push('GResKonckoutInfo', { round: 3, rings });
  expect([lit(bracket), bySeed(7).winCount]).toEqual([['0_5'], 1]);
  expect(lumo.PCWData.ringInfo.get(2)).toEqual({ canSeeNum: 3, leftNum: 1, rightNum: 2 });
});

test('a coin among the rewards leads to the shop, which sells as far as coins and limits go', async () => {
  const game = await enter(PCWST.SIGNUP);
  purse(game.player).coin = 500;
  // The purse was filled behind the client's back, so the client has to be told of the 500 before
  // it can spend them.
  await game.push('GResIndividualCoin', { addCoin: 0, coin: 500 });
  await game.tap(lumo.UpManager.getTabViewWithIndex(2)!);
  const prize = game.view(lumo.PCWRewardView).list_reward.rowAt(0) as unknown as { rewardGroup: Group };
  const coin = prize.rewardGroup.children[0] as InstanceType<typeof lumo.ActivityReItem>;
  expect(coin.Img_Coin.source).toBe('FPersonalCW_Gold_png');
  await game.tap(coin);
  const shop = game.view(lumo.PCWShopView);
  const owned = itemCount(game.player, 9023);

  await game.tap(shop.itemIcon_4);
  const offer = game.view(lumo.PCWShopBuyView);
  // Buys one and then two more, at 120 each: 500 - 360 leaves 140. That uses up the limit of
  // three, so the next tap on item 4 brings 717604, and item 5 then fails for want of coins with
  // 717605.
  await game.tap(offer.cb_gold_buy);
  await game.tap(offer.sp_select_num.img_addBtn);
  await game.tap(offer.cb_gold_buy);
  expect([game.shows(lumo.PCWShopBuyView), shop.label_sliver.text]).toEqual([false, '140']);
  expect([shop.lbl_times_4.text, itemCount(game.player, 9023)]).toEqual([text(717602, 0, 3), owned + 3]);
  await game.tap(shop.itemIcon_4);
  expect(game.toasts.at(-1)).toBe(text(717604));
  await game.tap(shop.itemIcon_5);
  await game.tap(game.view(lumo.PCWShopBuyView).cb_gold_buy);
  expect(game.toasts.at(-1)).toBe(text(717605));
});

test('the rules tell when each stage begins, by the clock for a season of minutes', async () => {
  const game = await enter(PCWST.SIGNUP);
  await game.tap(text(717400));
  const view = game.view(lumo.PCWRuleView);
  const at = (stage: PCWST): string => lumo.Utils.dateFormat('hh:mm', startOf(game.player, stage));
  expect(view.lbl_time.text).toBe(`${at(PCWST.SIGNUP)}-${at(PCWST.RACE_END)}`);
  // The first rule has no time. Two rules begin with stage 4, so its time is expected twice.
  expect(view.list_rule.items.map(({ time }) => time)).toEqual(['', ...[1, 2, 3, 4, 4, 7].map(at)]);
});

// Every way into the contests: the activity tab, the clan's channel, calls and letters.
import { expect, test } from 'vitest';
import { seatAs } from '../../../practice/clan/posts.ts';
import { attackPost, handOver, round } from '../../../practice/contest/arena.ts';
import { engage } from '../../../practice/contest/athletics.ts';
import { callOf, callOut, OnlineMessageType as Kind } from '../../../practice/social/calls.ts';
import { play } from '../../../tests/support/play.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { followLink } from '../../secretary/messages/links.ts';
import type { MessageItemView } from '../../social/messages/MessageItemView.ts';
import type { ClanActivityItem } from './ClanActivityItem.ts';

type Game = Awaited<ReturnType<typeof play>>;

const MORNING = Number(new Date(2026, 0, 5, 10));

async function openActivities(game: Game) {
  lumo.ClanMudule.INFO_TAG = 3;
  await game.open(lumo.ClanCommand.ClanInfoSubView);
  return (index: number) => game.row<ClanActivityItem>(game.view(lumo.ClanActivitySubView).activities.list, index);
}

test('each banner leads to its contest and back, and the last one nowhere', async () => {
  const game = await play({ like: 'tycoon', at: MORNING });
  const entry = await openActivities(game);
  const contests = [
    lumo.ClanBattle_ChallengeView,
    lumo.ClanArenaLevelList,
    lumo.AthleticsSubView,
    lumo.TeamAthleticsSubView,
    lumo.ClanPurchasePanel,
    lumo.ClanLandmarkPanel,
    lumo.ClanOfficialWelfare,
  ];
  for (const [index, contest] of contests.entries()) {
    await game.tap(entry(index).grpBanner);
    expect(game.shows(contest), contest.name).toBe(true);
    await game.tap(lumo.UpManager.getBackBtn()!);
  }
  await game.tap(entry(7).grpBanner);
  await game.tap(entry(5).btnTip);
  expect(game.read(lumo.PurchaseTipsView.instance)).toContain(text(320452));
  expect([game.shows(lumo.ClanActivitySubView), game.toasts]).toEqual([true, []]);
});

test("the markets' banner tells the clan's score before any of them has been looked at", async () => {
  const game = await play({ like: 'tycoon', at: MORNING });
  const entry = await openActivities(game);
  game.view(lumo.ClanActivitySubView).activities.scrollToItem(4);
  await game.wait(100);
  const banner = String(game.read(entry(4)));
  await game.tap(entry(4).grpBanner);
  const scores = game.view(lumo.ClanPurchasePanel).types.items.map(({ score = 0 }) => score);
  const total = Math.floor(scores.reduce((sum, score) => sum + score, 0));
  expect([total > 0, banner.includes(`${text(320453)}${lumo.Utils.toFixed(total, 1)}`)]).toEqual([true, true]);
});

test('late at night the banners say when battle and arena open again', async () => {
  const game = await play({ like: 'tycoon', at: Number(new Date(2026, 0, 5, 23, 56)) });
  const entry = await openActivities(game);
  expect(entry(0).lblOpens.text).toBe(`${text(2400027)}${text(2400022)} 00:10:00-23:50:00`);
  expect(entry(1).lblOpens.text).toBe(text(320413, '00:00', '11:55', '12:00', '23:55'));
  await game.tap(entry(1).grpBanner);
  followLink('46,1');
  await game.wait(300);
  expect([game.toasts, game.shows(lumo.ClanArenaLevelList)]).toEqual([[text(320481), text(320481)], false]);

  // The tab stays open until they do.
  await game.skip({ minutes: 15 });
  await game.until(() => !entry(0).imgVeil.visible);
  await game.tap(entry(1).grpBanner);
  expect(game.shows(lumo.ClanArenaLevelList)).toBe(true);
});

test('the guide finds a banner that lies below the fold', async () => {
  const game = await play({ like: 'tycoon' });
  await openActivities(game);
  const node = game.view(lumo.ClanActivitySubView).getGuideNode({ Param: 5 } as never) as ClanActivityItem;
  expect([node.data, game.obstacle(node.grpBanner)]).toEqual([{ id: 6 }, undefined]);
});

test('the line of a call for help leads to where the help is needed', async () => {
  const game = await play({ like: 'tycoon', at: MORNING, given: (player) => engage(player, 2, 1, true) });
  const { ClanCommand } = lumo;
  const callAndFollow = async (button: Parameters<Game['tap']>[0]): Promise<void> => {
    await game.tap(button);
    await game.confirm();
    lumo.UpManager.closeAll(false);
    await game.open(lumo.ChatCommand.CHAT, lumo.ChatTypeConfig.Clan);
    const [, link] = /<clk=([^>]+)>/.exec(JSON.stringify(lumo.ChatModel.chat_data.at(-1)))!;
    lumo.ChatUtil.HandleItemClick(link);
    await game.wait(600);
  };

  await game.open(ClanCommand.TeamAthleticsSubView, { stage: 2 });
  await callAndFollow(game.view(lumo.TeamAthleticsSubView).opponents!.ChallengeBtn);
  expect(game.read()).toContain(text(309102));

  await game.open(ClanCommand.ClanLandmarkMainView, 3);
  await callAndFollow(game.view(lumo.ClanLandmarkMainView).btnCall);
  expect(game.view(lumo.ClanLandmarkMainView).lblName.text).toBe(text(312103));

  followLink('46,2');
  await game.wait(600);
  await callAndFollow(game.view(lumo.ClanArenaMaching).btnCall);
  expect(game.shows(lumo.ClanArenaLevelList)).toBe(true);
});

test('calls of clan-mates lead to their contests, the arena also before its first visit', async () => {
  const game = await play({ like: 'tycoon', at: MORNING });
  const ways = [
    [Kind.ClanTradeWar, lumo.ClanArenaMaching],
    [Kind.ClanTradeWarInvite, lumo.ClanArenaMaching],
    [Kind.ClanSea, lumo.TeamAthleticsSubView],
    [Kind.ClanSeaInvite, lumo.TeamAthleticsSubView],
    [Kind.ClanPurchase, lumo.ClanPurchasePanel],
    [Kind.ClanLandmark, lumo.ClanLandmarkPanel],
  ] as const;
  for (const [kind, contest] of ways) {
    game.world.act(() => callOut([game.player], kind, callOf(kind, game.world.rivals[7], 3)));
    await game.open(lumo.OnlineMessageCommand.MAIN);
    await game.tap(game.row<MessageItemView>(game.view(lumo.OnlineMessageMainView).message_list.list, 0).GoBtn);
    expect([game.shows(contest), lumo.OnlineMessageModule.MessageList], contest.name).toEqual([true, []]);
    lumo.UpManager.closeAll(false);
  }
  expect(lumo.ClanArenaData.currClanLevel).toBe(3);
});

test('the letter about a lost post leads to its level, where the post is gone', async () => {
  const game = await play({ at: MORNING, given: (player) => seatAs(player, ClanPosition.Member) });
  const post = () => round(game.player).posts.find(({ type }) => type === 4)!;
  game.world.act(() => handOver(game.player, post(), game.player.role.rid));
  await game.open(lumo.ClanCommand.ClanArenaView);
  await game.close();
  const strongest = game.world.rivals.reduce((a, b) => (b.role.company_level > a.role.company_level ? b : a));
  game.world.act(() => attackPost(game.player, post(), strongest));
  followLink('46,4');
  await game.wait(600);
  const view = game.view(lumo.ClanArenaMaching);
  expect([view.lblLevel.text, view.btnSearch.text]).toEqual([text(322004), text(322551)]);
});

test('a link turns a window that is open already to its own stage, landmark or level', async () => {
  const game = await play({ like: 'tycoon', at: MORNING });
  const { ClanCommand } = lumo;
  for (const stage of [1, 3]) await game.open(ClanCommand.TeamAthleticsSubView, { stage });
  expect(game.view(lumo.TeamAthleticsSubView).opponents!.lblStage.text).toBe(text(309200));

  for (const type of [1, 2]) await game.open(ClanCommand.ClanLandmarkMainView, type);
  expect(game.view(lumo.ClanLandmarkMainView).lblName.text).toBe(text(312102));
  expect(game.view(lumo.ClanLandmarkMainView).grpSeats.children).toHaveLength(lumo.Config.ClanLandmarkNpc[2].Index);

  for (const link of ['46,1', '46,2']) {
    followLink(link);
    await game.wait(600);
  }
  expect(game.view(lumo.ClanArenaMaching).imgScene.source).toBe('FClanArena_Plaza2_png');
});

import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import { chooseSeason, DAY, dayOf, inbox, MoneyEvent, named, pay } from '../../../practice/kit/index.ts';
import { ISLAND } from '../../../practice/islands/islands.ts';
import { holdersOf, seat, unseat } from '../../../practice/official/government.ts';
import { openLetter } from '../../../tests/support/mailbox.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { OfficialStriveRankItem } from './office/OfficialStriveRankItem.ts';

test('gold that is spent raises the player in the rich list, which keeps itself up to date', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'games') });
  await game.open(lumo.ActivityCommand.RichRankingsView);
  await game.tap(game.view(lumo.RichRankingsView).big_rank);
  const list = game.view(lumo.RichRankingsListView);
  expect(list.myRank).toBe(0);
  game.world.act(() => pay(game.player, { gold: 1000 }, MoneyEvent.BuyItem));
  await game.skip({ seconds: 11 });
  await game.until(() => list.myRank === 1);

  // An answer for one day leaves the other day's rows alone, and finds its own also when the player has turned away.
  game.hold('GReqSendWorldRichTop');
  await game.tap(text(725010));
  await game.tap(text(725009));
  await game.release('GReqSendWorldRichTop');
  await game.tap(text(725010));
  const yesterday = game.view(lumo.RichRankingsYesListView);
  const rows = yesterday.rank_list;
  await game.skip({ seconds: 11 });
  expect([rows.length > 0, yesterday.rank_list]).toEqual([true, rows]);
});

test('a vacant post leads to its election', async () => {
  const game = await play({
    like: 'tycoon',
    given(_, world) {
      chooseSeason(world, 'games');
      for (const holding of holdersOf(world, 1103)) unseat(world, holding);
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.OfficialStrive);
  const info = game.view(lumo.OfficialStriveInfo);
  await game.until(() => info.data !== null);
  await game.tap(info.img_rank);
  const { contentGroup } = game.view(lumo.OfficialStriveIndustryRank);
  expect(contentGroup.items.map(({ rid }) => Boolean(rid)).slice(0, 2)).toEqual([true, false]);
  await game.tap(game.row<OfficialStriveRankItem>(contentGroup.list, 1).btn_goto);
  await game.until(() => game.requests.includes('GReqOfficialRankInfo'));
});

test('the button of the royal list goes with its event, and its dot with the first visit', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'games') });
  expect([lumo.RoyalRankData.isOpen(), lumo.RoyalRankData.RoyalRankRedPoint]).toEqual([true, true]);
  await game.open(lumo.ActivityCommand.RoyalRankView);
  const { rankList, myRank } = lumo.RoyalRankData;
  expect([rankList.length > 0, rankList.findIndex(({ rid }) => rid === game.player.role.rid) + 1 || -1]).toEqual([
    true,
    myRank,
  ]);
  expect(lumo.RoyalRankData.RoyalRankRedPoint).toBe(false);
  await game.close();
  lumo.RoyalRankData.showEndTime = lumo.Utils.getServerTime() - DAY;
  expect(lumo.RoyalRankData.isOpen()).toBe(false);
});

const { MSystemGMReward, OfficialStriveClanReward, TopNegoScoreReward } = SecretaryType;

/** Of the four seasons that turn, the games have the last day, and these are the places of their events with a button. */
const TURNS = { count: 8, rich: 5, royal: 6 };
function dayOfTurn(turn: 'rich' | 'royal', hour: number): number {
  const first = dayOf(Date.UTC(2026, 1, 17, hour) / 1000);
  const isDue = (day: number): boolean => day % 4 === 3 && Math.floor(day / 4) % TURNS.count === TURNS[turn];
  const days = Array.from({ length: 4 * TURNS.count }, (_, n) => n).find((n) => isDue(first + n))!;
  return Date.UTC(2026, 1, 17 + days, hour);
}

test.each([
  [
    'turning',
    'at its end',
    [MSystemGMReward, MSystemGMReward, OfficialStriveClanReward, TopNegoScoreReward],
    ['grandBrief', 'richBrief'],
  ],
  ['games', 'at midnight', [MSystemGMReward], ['richBrief']],
] as const)('a season of rankings (%s) pays by letter %s', async (season, _, types, briefs) => {
  const game = await play({
    like: 'tycoon',
    at: dayOfTurn('rich', 12),
    given: (_player, world) => chooseSeason(world, season),
  });
  game.world.act(() => pay(game.player, { gold: 5000 }, MoneyEvent.BuyItem));
  const known = inbox(game.player).mails.map(({ msg_id }) => msg_id);
  await game.skip({ hours: 14 });
  const letters = lumo.SecretaryData.MessageList.filter(
    ({ msg_id, attachments }) => !known.includes(Number(msg_id)) && attachments.length,
  );
  expect(letters.map(({ type }) => type).sort((a, b) => b - a)).toEqual([...types].sort((a, b) => b - a));
  const words = letters.map((mail) => lumo.SecretaryData.GetBriefString(mail, mail.type));
  for (const brief of briefs) expect(words).toContain(named(`rankings.${brief}`));
});

test('the end of a season pays a place in the royal list, and the own office', async () => {
  const game = await play({
    like: 'tycoon',
    at: dayOfTurn('royal', 20),
    given(player, world) {
      chooseSeason(world, 'turning');
      seat(player, 1103);
      const { lands, shops } = company(player);
      const land = lands.find(({ buildings }) =>
        buildings.some(({ building_id }) => building_id === shops[0].building_id),
      );
      for (const moved of [land!, shops[0]]) Object.assign(moved, { map_type: ISLAND, x: 3, y: 5 });
      inbox(player).mails = [];
    },
  });
  await game.skip({ hours: 5 });
  const written = (type: SecretaryType) => inbox(game.player).mails.filter((mail) => mail.type === type);
  expect(written(SecretaryType.OfficialStriveClanReward)).toEqual([]);

  const office = await openLetter(game, SecretaryType.OfficialStriveReward);
  expect(game.read(office.text)).toContain(text(741103));
  await game.tap(game.view(lumo.SecretaryReceiveView).ReturnClose);
  expect(written(SecretaryType.OfficialStriveReward)).toMatchObject([{ state: 1 }]);

  const royal = await openLetter(game, SecretaryType.MSystemGMReward);
  expect(game.read(royal.text)).toBe(named('rankings.royalLetter'));
  await game.tap(game.view(lumo.SecretaryReceiveView).ReturnClose);
  expect(written(SecretaryType.MSystemGMReward)).toMatchObject([{ state: 1 }]);
  expect([lumo.RoleData.Silver, lumo.RoleData.BindingGold]).toEqual([
    game.player.role.silver,
    game.player.role.binding_gold,
  ]);
});

test.each([
  ['negotiators', ActivityTyps.TopNegoScore, (game: Playing) => game.view(lumo.TopNegoScoreInfo).img_rank],
  ['officials', ActivityTyps.OfficialStrive, (game: Playing) => game.view(lumo.OfficialStriveInfo).img_rank],
])('whoever reads the ranking of %s as his line breaks reads on in what is so by then', async (_, type, wayIn) => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'games') });
  await game.open(lumo.ActivityCommand.LanternAndLover, type);
  await game.until(() => lumo.LanternAndLoverData.festivalData[type] !== undefined);
  await game.tap(wayIn(game));
  await game.lookAway(() => {
    for (const { role } of game.world.rivals) role.nick = `Anew ${role.rid}`;
  });
  await game.until(() => game.read().includes('Anew '));
});

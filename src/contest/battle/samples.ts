/*
 * Sets up the clan battle's views as samples, each with a starting state and a way to open it.
 * on() seats the player in a clan and moves his clock, so that views that depend on the hour show
 * a chosen state; tab() opens a tab, and opponents() and exchange() tap on from there.
 */
import { seatAs } from '../../../practice/clan/posts.ts';
import { type Player, DAY, midnight, MINUTE } from '../../../practice/kit/index.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';

type Game = Parameters<Sample['open']>[0];

const [MONDAY, THURSDAY] = [1, 4];

/** Takes the company into a clan, and moves its clock on to that minute of the next such day. */
const on =
  (weekday: number, minute = 600) =>
  (player: Player): void => {
    seatAs(player, ClanPosition.Member);
    // Days until the weekday, 0 to 6: from Thursday (4) to Monday (1) it is (1 - 4 + 7) % 7 = 4.
    const days = (weekday - new Date(player.seconds * 1000).getDay() + 7) % 7;
    const moment = midnight(player.seconds, days) + minute * MINUTE;
    // On the right day but past the minute, the moment lies behind, so a week is added and the
    // clock isn't turned back; seconds become milliseconds for clockOffset.
    player.clockOffset += (moment - player.seconds + (moment < player.seconds ? 7 * DAY : 0)) * 1000;
  };

const tab = (index: number) => (game: Game) => game.open(lumo.ClanCommand.ClanBattleView, index);

async function opponents(game: Game): Promise<void> {
  await tab(0)(game);
  await game.tap(game.view('ClanBattle_ChallengeView').btnChallenge);
}

async function exchange(game: Game): Promise<void> {
  await tab(3)(game);
  await game.tap(game.view('ClanBattle_ShopView').goods.list.rowAt(0)!);
}

export const samples: Samples = {
  ClanBattle_ChallengeView: { arrange: on(MONDAY), open: tab(0) },
  'ClanBattle_ChallengeView.early': { arrange: on(MONDAY + 1, 2), open: tab(0) },
  'ClanBattle_ChallengeView.over': { arrange: on(MONDAY, 23 * 60 + 52), open: tab(0) },
  'ClanBattle_ChallengeView.unopposed': { arrange: on(THURSDAY), open: tab(0) },
  ClanBattle_OpponentView: { arrange: on(MONDAY), open: opponents },
  'ClanBattle_OpponentView.empty': { arrange: on(THURSDAY), open: opponents },
  ClanBattle_MemberView: { arrange: on(MONDAY), open: tab(2) },
  ClanBattle_ShopView: { like: 'tycoon', open: tab(3) },
  ClanBattle_ShopExchangeView: { like: 'tycoon', open: exchange },
  'ClanBattle_ShopExchangeView.poor': { arrange: (player) => void seatAs(player, ClanPosition.Member), open: exchange },
};

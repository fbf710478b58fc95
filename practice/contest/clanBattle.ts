// The clan battle as one company meets it: each day another clan, against which its clan-mates have fought already.
import { ClanBattleState, OpponentMark } from '../../src/core/shared/clanHours.ts';
import { hoursOf, isOpenDay } from '../activity/dailyHours.ts';
import { livingClans, membersOf, ownClan } from '../clan/clans.ts';
import { corner, daily, dayOf, diceFor, kindOf, type Player, settingIn, share } from '../kit/index.ts';

const CHALLENGES = 5;
/** On Thursdays the draw leaves every clan without an opponent. */
const DAY_OF_BYES = 4;
const SMALLEST_OPPONENT = 4;

export const battleSetting = (key: string): number => settingIn('ClanBattleSystem', key);

export const battleScore = corner('clan-battle-score', () => ({ points: 0 }));

export const battleDay = daily('clan-battle', () => ({
  challenges: CHALLENGES,
  wins: 0,
  /** By the opponent's id, where the player's own fight has set one. */
  marks: {} as Record<number, number | undefined>,
  liked: [] as number[],
  hasGroupReward: false,
}));

export const battleScoreShare = share('clan-battle-score', [], (player, { kind }) => {
  if (kind === 'tycoon') battleScore(player).points = 480;
});

export function battleState(player: Player): number {
  const { seconds } = player;
  const [opens, closes] = hoursOf(player, 'Clan_Allsever_Battle_Time');
  if (!isOpenDay(player, 'Clan_Allsever_Battle_Date_For_Week') || seconds < opens) return ClanBattleState.NotBegun;
  if (seconds >= closes) return ClanBattleState.Over;
  return new Date(seconds * 1000).getDay() === DAY_OF_BYES ? ClanBattleState.Unopposed : ClanBattleState.Running;
}

export function opposingClan(player: Player) {
  const { world, seconds } = player;
  const own = ownClan(player);
  if (battleState(player) === ClanBattleState.NotBegun || new Date(seconds * 1000).getDay() === DAY_OF_BYES)
    return undefined;
  const others = livingClans(world).filter(
    (clan) => clan.id !== own.id && membersOf(world, clan).length >= SMALLEST_OPPONENT,
  );
  return others.length ? diceFor('clan-battle', own.id, dayOf(seconds)).pick(others) : undefined;
}

/** With what each stands at. Clan-mates have beaten the second, and have failed against the last. */
export function opponentsOf(player: Player) {
  const clan = opposingClan(player);
  const members = clan ? membersOf(player.world, clan) : [];
  const left: Record<number, number | undefined> = matesOf(player).length
    ? { 1: OpponentMark.Beaten, [members.length - 1]: OpponentMark.Victor }
    : {};
  return members.map((member, n) => {
    const mark: number = battleDay(player).marks[member.role.rid] ?? left[n] ?? OpponentMark.Fresh;
    const reward = 20 + member.role.company_level;
    return { member, mark, reward: mark === OpponentMark.Victor ? Math.round(reward * 1.5) : reward };
  });
}

const matesOf = (player: Player): Player[] =>
  membersOf(player.world, ownClan(player)).filter((member) => kindOf(member) === 'rival');

/** The first mate has always done enough to be liked. */
export function winsOf(player: Player, member: Player): number {
  if (kindOf(member) !== 'rival') return battleDay(member).wins;
  if (!opposingClan(player)) return 0;
  return [battleSetting('Like_Need_Win'), 1, 2, 0, 1][matesOf(player).indexOf(member)] ?? 0;
}

export const clanWins = (player: Player): number =>
  membersOf(player.world, ownClan(player)).reduce((sum, member) => sum + winsOf(player, member), 0);

/** One mate likes whoever has won often enough. */
export const likesFromMates = (player: Player, member: Player): number =>
  Number(winsOf(player, member) >= battleSetting('Like_Need_Win') && matesOf(player).some((mate) => mate !== member));

export const groupReward = (player: Player): number => 40 + 10 * ownClan(player).level;

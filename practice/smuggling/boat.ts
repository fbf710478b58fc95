import { CREW_SLOTS, sumAttributes } from '../../src/trade/blackMarket/voyage.ts';
import { type Side, sideOf } from '../contest/battle.ts';
import { corner, type Player, refuse, rowsBy, settingIn, table } from '../kit/index.ts';
import { StaffPostKind, teamOf } from '../staff/roster.ts';

/** A rival's sailors are no match for its contest team. */
const SECOND_STRING = 0.6;

export const smuggler = corner('smuggler', () => ({
  level: 1,
  /** The levels of parts 1 to 5. */
  parts: [1, 1, 1, 1, 1],
  coins: 0,
  pirates_setting: 0,
}));

/** The boat in sight, and the moments of the last raid and of the last look for another. */
export const raider = corner('sea-raider', () => ({ target: 0, robbedAt: 0, matchedAt: 0 }));

export const smugglingSetting = (key: string): number => settingIn('NavigationSystem', key);

export const boatRow = (level: number) => table('NavigationTradeBoat').find(({ Level }) => Level === level);
export const partRow = rowsBy('NavigationTradeParts', 'Parts', 'Level');

export function attributesOf(player: Player) {
  const { level, parts } = smuggler(player);
  return sumAttributes([boatRow(level), ...parts.map((partLevel, index) => partRow(index + 1, partLevel))]);
}

export const hasBoat = ({ role }: Player): boolean => role.company_level >= smugglingSetting('Open_Level');

export function requireOpen(player: Player): void {
  if (!hasBoat(player)) refuse('refused.smugglingClosed', smugglingSetting('Open_Level'));
}

export function requireCrew(player: Player): void {
  if (teamOf(player, StaffPostKind.Crew).length < CREW_SLOTS.length) refuse('refused.crewShort');
}

export const scaled = (side: Side, factor: number): Side =>
  side.map((fighter) => fighter && { ...fighter, score: Math.round(fighter.score * factor) });

/** The boat's bonus is for the sailors, not for the boss. `morale` is a share on top. */
export function crewOf(player: Player, morale = 0): Side {
  if (player.world.rivals.includes(player)) return scaled(sideOf(player), SECOND_STRING);
  const [boss, ...sailors] = sideOf(player, StaffPostKind.Crew);
  return [boss, ...scaled(sailors, 1 + attributesOf(player).StaffAddition / 1000 + morale)];
}

/** The rivals who are nearest to a company in level. */
export function peersOf({ role, world }: Player): Player[] {
  const gap = (rival: Player): number => Math.abs(rival.role.company_level - role.company_level);
  return world.rivals
    .filter(hasBoat)
    .sort((a, b) => gap(a) - gap(b))
    .slice(0, 8);
}

// The record of a staff fight, and who wins it. The practice server judges by the same functions.
import type { Fighter, GResBattle } from '../../net/messages.ts';

/** Seven seats, the boss's first. An empty one has no record, or one with neither `head` nor `score`. */
export type LineUp = readonly (Partial<Fighter> | null | undefined)[];

/** What a replay is opened with. */
export interface Replay {
  battle?: GResBattle | null;
  /** In place of a battle: the defenders above, the attackers below. */
  vs_data?: { above_team_staff: LineUp; below_team_staff: LineUp };
  /** Runs when the player leaves by the result's button after a win, or after a defeat that gives no advice. */
  callback?: ((hasWon: boolean) => void) | null;
  /** Runs once the show has gone, however it ended but with a logout, and also when it was not shown at all. */
  ended?: () => void;
  /** The `DepartmentSign` of the team that fought: it chooses the advice after a defeat. */
  pk_type?: number;
  /** A fight between cities, of a cross-server war. */
  isCross?: boolean;
  /** A match of the personal cross-server war. */
  isPCW?: boolean;
  isPirate?: boolean;
  isIslandWar?: boolean;
  /** A referendum's. */
  isOfficial?: boolean;
}

/** Elsewhere the result offers neither advice nor training, only the way on. */
export const advisesAfter = ({ isCross, isPirate, isIslandWar, isOfficial }: Replay): boolean =>
  !(isCross || isPirate || isIslandWar || isOfficial);

export interface Sides {
  attackers: LineUp;
  defenders: LineUp;
}

export const DUELS = 7;
export const SEATS: readonly number[] = Array.from({ length: DUELS }, (_, seat) => seat);

export const strengthOf = (fighter: LineUp[number]): number => fighter?.score ?? 0;

/** A tie goes to the defender. */
export const attackerTakes = ({ attackers, defenders }: Sides, seat: number): boolean =>
  strengthOf(attackers[seat]) > strengthOf(defenders[seat]);

export function countPoints(sides: Sides): Pick<GResBattle, 'atk_point' | 'def_point'> {
  const atk_point = SEATS.filter((seat) => attackerTakes(sides, seat)).length;
  return { atk_point, def_point: DUELS - atk_point };
}

export const attackerWon = ({ atk_point, def_point }: Pick<GResBattle, 'atk_point' | 'def_point'>): boolean =>
  atk_point > def_point;

export function sidesOf({ battle, vs_data }: Replay): Sides {
  const seated = (side: LineUp = []): LineUp =>
    side.map((one, seat) => (seat === 0 || one?.head || one?.score ? one : null));
  return {
    attackers: seated(battle ? battle.rounds.map(({ attacker }) => attacker) : vs_data?.below_team_staff),
    defenders: seated(battle ? battle.rounds.map(({ defender }) => defender) : vs_data?.above_team_staff),
  };
}

/** The server's word where there is a battle; else counted from the two sides. */
export function pointsOf(replay: Replay): Pick<GResBattle, 'atk_point' | 'def_point'> {
  return replay.battle ?? countPoints(sidesOf(replay));
}

/** The company `rid` attacks, or watches as the attacker did, unless it is the one that was attacked. */
export function outcomeFor(rid: number | null, replay: Replay): { hasWon: boolean; team: LineUp } {
  const { attackers, defenders } = sidesOf(replay);
  const defends = defenders[0]?.rid === rid;
  return { hasWon: attackerWon(pointsOf(replay)) !== defends, team: defends ? defenders : attackers };
}

/** What stands for a fighter who is not there. */
export const EMPTY_SEAT = { picture: 'FAthletice_EmptyHalf_png', name: 308221 };

// Every staff fight of the game is decided here:
//
//     const battle = fight(sideOf(player), sideOf(rival));
//     if (attackerWon(battle)) give(player, reward, why);
//     return { battle, record_id: keepBattle(world, battle) };
import type { Fighter, GResBattle, Staff } from '../../data/schema/messages.d.ts';
import { countPoints, SEATS } from '../../src/contest/replay/battle.ts';
import { kindOfPost, slotOfPost } from '../../src/staff/model/posts.ts';
import { corner, named, type Player, refuse, type World } from '../kit/index.ts';
import { standing } from '../role/standing.ts';
import { capabilityOf, StaffPostKind, teamOf } from '../staff/roster.ts';

export { attackerWon } from '../../src/contest/replay/battle.ts';

/** The boss, then seats 1 to 6; an empty seat is null. */
export type Side = (Fighter | null)[];

const NOBODY: Fighter = {
  rid: 0,
  nick: '',
  head: 0,
  head_url: 0,
  staff_id: 0,
  family_name: 0,
  savvy: 0,
  score: 0,
  is_npc: 0,
  skill_add: 0,
};
const COMPUTER: Fighter = { ...NOBODY, savvy: 3, is_npc: null };
const KEPT_BATTLES = 500;

/** There is no luck in it: the client decides each duel again from the scores. Who asks is the attacker. */
export function fight(challengers: Side, defenders: Side): GResBattle {
  const attackers = challengers.map((fighter, seat) => withEdge(fighter, defenders[seat]));
  const rounds = SEATS.map((seat) => ({ attacker: attackers[seat] ?? null, defender: defenders[seat] ?? null }));
  return { rounds, ...countPoints({ attackers, defenders }) };
}

/** Between equals it takes courage to challenge: that is worth a point, so that nobody loses to his own number. */
const withEdge = (fighter: Fighter | null, other: Fighter | null | undefined): Fighter | null =>
  fighter?.score && fighter.score === other?.score ? { ...fighter, score: fighter.score + 1 } : fighter;

/**
 * A company's side: one of its standing teams, or any six in the order of their seats (a department's team), with
 * nothing where a seat is empty.
 */
export function sideOf(
  player: Player,
  team: StaffPostKind | readonly (Staff | null | undefined)[] = StaffPostKind.Contest,
): Side {
  const staff = typeof team === 'number' ? bySeat(teamOf(player, team)) : team;
  return SEATS.map((seat) => (seat === 0 ? bossOf(player) : fighterOf(player, staff[seat - 1])));
}

const bySeat = (team: Staff[]) => SEATS.slice(1).map((seat) => team.find((one) => slotOfPost(one.position) === seat));

function bossOf(player: Player): Fighter {
  const { rid, nick, head } = player.role;
  const { leader_exp, prestige_exp, charm_exp } = standing(player);
  return { ...NOBODY, rid, nick, head, score: leader_exp + prestige_exp + charm_exp };
}

function fighterOf(player: Player, staff: Staff | null | undefined): Fighter | null {
  if (!staff) return null;
  const { staff_id, head, family_name, savvy, position } = staff;
  const score = capabilityOf(player, staff, kindOfPost(position) === StaffPostKind.Contest);
  return { ...NOBODY, staff_id, head, family_name, savvy, score };
}

/** The computer's side, from a row with the columns `NPC00` to `NPC06`, their ids and, if it has them, surnames. */
export function computerSide(row: Readonly<Record<string, unknown>>, nick = named('computer')): Side {
  return SEATS.map((seat) => {
    const [score, head, family_name] = ['', 'Id', 'Surname'].map((column) => Number(row[`NPC0${seat}${column}`] ?? 0));
    if (seat === 0) return { ...COMPUTER, nick, head, score };
    return head ? { ...COMPUTER, head, family_name, score } : null;
  });
}

/** What a team editor shows as the total. */
export const strengthOfSide = (side: Side): number => side.reduce((sum, fighter) => sum + (fighter?.score ?? 0), 0);

/** For a message that carries the sides as two lists: there an empty seat is an entry without a head. */
export const listsOf = ({ rounds }: GResBattle): Record<'attackers' | 'defenders', Partial<Fighter>[]> => ({
  attackers: rounds.map(({ attacker }) => attacker ?? {}),
  defenders: rounds.map(({ defender }) => defender ?? {}),
});

const archive = corner('battles', () => ({ kept: [] as { id: number; battle: GResBattle }[] }));

/** Gives the id under which both sides can watch it again, unchanged. The oldest make room. */
export function keepBattle(world: World, battle: GResBattle): number {
  const { kept } = archive(world);
  const id = world.newId();
  if (kept.push({ id, battle }) > KEPT_BATTLES) kept.shift();
  return id;
}

export const keptBattle = (world: World, id: number): GResBattle =>
  archive(world).kept.find((record) => record.id === id)?.battle ?? refuse('refused.noSuchBattle');

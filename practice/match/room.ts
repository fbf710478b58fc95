// Team matches of three against three: the queue, the room, and the rivals who fill it. Each game says how it is played.
import type { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { currentRoundEnd } from '../../src/activity/minigame/match/rounds.ts';
import { TEAM } from '../../src/activity/minigame/match/seats.ts';
import { JoinType } from '../../src/activity/minigame/match/steps.ts';
import { corner, due, type Player, refuse, valueIn, type World } from '../kit/index.ts';
import { unsaid } from '../social/unsaid.ts';

export { TEAM };
const SEATS = 2 * TEAM;
const FOUND_AFTER = 3;
const SAYINGS = 8;
/** How often a second brings a word from one of the rivals, and how soon one answers the player. */
const CHATTER = 0.05;
const ANSWERS_AFTER = 3;
const NO_MATCH = 718556;

/** One match. Seats are counted through: team A has 0 to 2, team B 3 to 5. */
export interface Room<Game = object> {
  type: ActivityTyps;
  step: number;
  /** When the step began. */
  since: number;
  /** Who sits where. */
  rids: number[];
  /** Those of them who are no rivals. The first keeps the time. */
  players: number[];
  /** When a rival answers what a player said. */
  answersAt: number;
  game: Game;
}

interface MatchRules<Game> {
  type: ActivityTyps;
  /** The row of `SystemStr` with its rounds. */
  rounds: string;
  /** Sets the first step up. */
  begin(player: Player, room: Omit<Room, 'game'>): Game;
  found(player: Player, room: Room<Game>): void;
  /** Comes once a second: rivals act, and steps end. */
  act(player: Player, room: Room<Game>): void;
  /** The round has ended, and nobody came. */
  kick(player: Player): void;
  say(player: Player, speaker: Player, seat: number, words: string): void;
}

const place = corner('team-match', () => ({
  /** Of the game that the company waits for or plays; 0 for none. */
  type: 0,
  /** When it began to wait. */
  since: 0,
  /** So many matches have been found for it: it changes its seat each time. */
  found: 0,
  /** By the rivals, latest last. */
  said: [] as string[],
}));

const matches = corner('team-matches', () => ({ rooms: [] as Room[] }));

const games = new Map<number, MatchRules<never>>();

export const teamOf = (seat: number): number => Math.floor(seat / TEAM);

const isOpen = ({ rounds }: Pick<MatchRules<never>, 'rounds'>, player: Player): boolean =>
  currentRoundEnd(String(valueIn('SystemStr', rounds)), player.seconds) > 0;

const roomOf = ({ world, role }: Player): Room | undefined =>
  matches(world).rooms.find(({ players }) => players.includes(role.rid));

export const playersIn = (world: World, { players }: Pick<Room, 'players'>): Player[] =>
  players.flatMap((rid) => world.playerOf(rid) ?? []);

export const seatOf = ({ role }: Player, { rids }: Pick<Room, 'rids'>): number => rids.indexOf(role.rid);

export const isRivals = ({ rids, players }: Pick<Room, 'rids' | 'players'>, seat: number): boolean =>
  !players.includes(rids[seat]);

/** The others who play in person, and on the team of that seat. */
export const fellowsOf = (world: World, room: Pick<Room, 'rids' | 'players'>, seat: number): Player[] =>
  playersIn(world, room).filter((one) => seatOf(one, room) !== seat && teamOf(seatOf(one, room)) === teamOf(seat));

function leave(player: Player): void {
  const [room, kept] = [roomOf(player), matches(player.world)];
  if (room) room.players = room.players.filter((rid) => rid !== player.role.rid);
  kept.rooms = kept.rooms.filter(({ players }) => players.length);
  place(player).type = 0;
  secondPasses.cancel(player);
}

const secondPasses = due('team-match', (player) => {
  const { type } = place(player);
  const rules = games.get(type);
  if (!rules) return;
  secondPasses.after(player, 1, {});
  const [room, { since }] = [roomOf(player), place(player)];
  if (room) {
    if (playersIn(player.world, room)[0] !== player) return;
    rules.act(player, room as never);
    if (roomOf(player)) talk(player, rules, room);
  } else if (!isOpen(rules, player)) {
    leave(player);
    rules.kick(player);
  } else if (player.seconds >= since + FOUND_AFTER) open(player, rules);
});

/**
 * Whoever waits for the same game comes along, on the seats that follow. The player sits on either team in turn, and
 * never on the same seat twice running.
 */
function open(player: Player, rules: MatchRules<never>): void {
  const kept = place(player);
  const own = TEAM * (kept.found % 2) + (kept.found % TEAM);
  const { dice, rivals, present } = player.world;
  const waiting = present.filter((one) => one !== player && place(one).type === rules.type && !roomOf(one));
  const players = [player, ...waiting].slice(0, SEATS);
  for (const one of players) place(one).found++;
  const rids = dice.shuffled(rivals).map(({ role }) => role.rid);
  for (const [n, { role }] of players.entries()) rids[(own + n) % SEATS] = role.rid;
  const room = {
    type: rules.type,
    step: 1,
    since: player.seconds,
    answersAt: 0,
    rids: rids.slice(0, SEATS),
    players: players.map(({ role }) => role.rid),
  };
  matches(player.world).rooms.push({ ...room, game: rules.begin(player, room) });
  for (const one of players) rules.found(one, roomOf(one) as never);
}

function talk(player: Player, rules: MatchRules<never>, room: Room): void {
  const { dice } = player.world;
  const isAnswer = room.answersAt > 0 && player.seconds >= room.answersAt;
  if (!isAnswer && !dice.chance(CHATTER)) return;
  if (isAnswer) room.answersAt = 0;
  const seats = [...room.rids.keys()].filter((at) => isRivals(room, at));
  if (!seats.length) return;
  const seat = dice.pick(seats);
  const speaker = player.world.playerOf(room.rids[seat])!;
  const kept = place(player);
  const words = unsaid(dice, 'match.chat', SAYINGS, kept.said);
  kept.said = [...kept.said, words].slice(-SAYINGS);
  for (const one of playersIn(player.world, room)) rules.say(one, speaker, seat, words);
}

/** A game of three against three. Its requests call what this gives. */
export function teamMatch<Game extends object>(rules: MatchRules<Game>) {
  games.set(rules.type, rules as unknown as MatchRules<never>);
  const isHere = (player: Player): boolean => place(player).type === rules.type;
  const find = (player: Player): Room<Game> | null =>
    isHere(player) ? ((roomOf(player) as Room<Game> | undefined) ?? null) : null;
  return {
    joinType: (player: Player): JoinType =>
      isHere(player) ? (roomOf(player) ? JoinType.GAMEING : JoinType.MATCHING) : JoinType.NOT_INVOTE,
    find,
    room: (player: Player): Room<Game> => find(player) ?? refuse('refused.noMatch'),

    /** 0 when the company waits from now on; anything else refuses. */
    queue(player: Player): number {
      if (isHere(player)) return 1;
      if (place(player).type) refuse('refused.otherMatch');
      if (!isOpen(rules, player)) refuse(NO_MATCH);
      Object.assign(place(player), { type: rules.type, since: player.seconds });
      secondPasses.after(player, 1, {});
      return 0;
    },

    /** For tests and samples: a match without the wait, on the seat of the match that many come before. */
    start(player: Player, found = 0): Room<Game> {
      leave(player);
      place(player).found = found;
      Object.assign(place(player), { type: rules.type, since: player.seconds });
      secondPasses.after(player, 1, {});
      open(player, rules as unknown as MatchRules<never>);
      return find(player)!;
    },

    cancel(player: Player): number {
      if (find(player)) return 1;
      if (isHere(player)) leave(player);
      return 0;
    },

    /** The player says something to the others. */
    hear(player: Player, words: string, most: number): void {
      const room = find(player) ?? refuse('refused.noMatch');
      if (!words.trim() || words.length > most) refuse('refused.matchWords');
      room.answersAt = player.seconds + ANSWERS_AFTER;
      for (const one of playersIn(player.world, room)) {
        if (one !== player) rules.say(one, player, seatOf(player, room), words);
      }
    },

    leave,
  };
}

// Guess the code: both teams hunt one number, and each narrows a range of its own.
import { DecodeStepType as Step } from '../../src/activity/minigame/match/steps.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import type { DecodeRoom } from '../../data/schema/messages.d.ts';
import { type Fields, MoneyEvent, type Player, settingIn, table, type World } from '../kit/index.ts';
import { fellowsOf, isRivals, playersIn, type Room, seatOf, TEAM, teamMatch, teamOf } from './room.ts';
import { matchSeason } from './season.ts';

const NONE = -1;
const TREND = { none: 0, tooBig: 1, tooSmall: 2, correct: 3 };
/** A rival thinks so many seconds, and turns the dials now and then meanwhile. */
const THINKS = [4, 12] as const;
const DIALS_EVERY = 3;
/** A found code is seen for a moment before the match ends. */
const CHEERS = 2;
const letter = ['a', 'b'];

interface Code {
  secret: number;
  /** What is still open, by team. */
  ranges: [least: number, most: number][];
  /** By seat: the guess of its own step, and that of the last. */
  values: number[];
  last: number[];
  /** When each rival will guess in this step. */
  guessAt: number[];
  /** The team that has found it, and when. */
  found: { team: number; at: number } | null;
}

export const setting = (key: string): number => settingIn('ActivitySystem', key);

export const decodeSeason = matchSeason(ActivityTyps.DecodeNumber, {
  button: 'DecodeBtn',
  message: 'GResActivityDecodeMessage',
  why: MoneyEvent.DecodeReward,
  won: 'Activity_Decode_Win_Reward',
  lost: 'Activity_Decode_Lose_Reward',
  rewarded: () => setting('Decode_Get_Reward_Times'),
  goals: () => table('ActivityDecodeGoalReward'),
  extras: () => table('ActivityDecodeRandomReward'),
});

export const decode = teamMatch<Code>({
  type: ActivityTyps.DecodeNumber,
  rounds: 'Activity_Decode_Rounds_Time',
  begin(player, { since }) {
    const [least, most] = [setting('Decode_Num_Min'), setting('Decode_Num_Max')];
    const none = (): number[] => Array.from({ length: 2 * TEAM }, () => NONE);
    return {
      secret: player.world.dice.between(least, most),
      ranges: [
        [least, most],
        [least, most],
      ],
      values: none(),
      last: none(),
      guessAt: thinkingTimes(player, since),
      found: null,
    };
  },
  found: (player, room) => player.push('GResActivityDecodeMatchSuccess', { room_info: asTold(player, room) }),
  act,
  kick: (player) => player.push('GResActivityDecodeKick', {}),
  say: (player, _, seat, content) => player.push('GResActivtyDecodeChat', { sender_seat: seatName(seat), content }),
});

export const seatName = (seat: number): string => `${letter[teamOf(seat)]}_${(seat % TEAM) + 1}`;

function thinkingTimes({ world: { dice } }: Player, since: number): number[] {
  const start = since + setting('Decode_Transition_Time');
  return Array.from({ length: 2 * TEAM }, () => start + dice.between(...THINKS));
}

export function asTold({ world }: Player, { step, since, rids, game }: Room<Code>): Fields<DecodeRoom> {
  const team = (which: number) => ({
    players: rids.slice(which * TEAM, (which + 1) * TEAM).map((rid, n) => {
      const { nick, head } = world.playerOf(rid)!.role;
      const seat = which * TEAM + n;
      return { rid, nick, head, seat: seatName(seat), value: game.values[seat], last_value: game.last[seat] };
    }),
  });
  const [range_a, range_b] = game.ranges.map((range) => range.join('-'));
  return { step, step_start_time: since, range_a, range_b, team_a: team(0), team_b: team(1) };
}

/** Whether it is that seat's turn, and it has not guessed yet. */
function mayGuess({ step, game }: Room<Code>, seat: number): boolean {
  if (step === Step.ROUND_LAST) return game.last[seat] === NONE;
  return seat % TEAM === step - 1 && game.values[seat] === NONE;
}

/** The verdict on a guess. It narrows the team's range, but not while the others of the team are guessing, too. */
function guess(room: Room<Code>, seat: number, value: number, now: number): number {
  const { game, step } = room;
  (step === Step.ROUND_LAST ? game.last : game.values)[seat] = value;
  const range = game.ranges[teamOf(seat)];
  if (value === game.secret) {
    game.found ??= { team: teamOf(seat), at: now };
    return TREND.correct;
  }
  if (step !== Step.ROUND_LAST) {
    if (value > game.secret) range[1] = value - 1;
    else range[0] = value + 1;
  }
  return value > game.secret ? TREND.tooBig : TREND.tooSmall;
}

/** Anything but 0 refuses the guess. */
export function guessOf(player: Player, value: number): { result: number; trend: number } {
  const room = decode.room(player);
  const own = seatOf(player, room);
  const [least, most] = room.game.ranges[teamOf(own)];
  const isFit = Number.isInteger(value) && value >= least && value <= most;
  if (room.game.found || !mayGuess(room, own) || !isFit) return { result: 1, trend: TREND.none };
  const trend = guess(room, own, value, player.seconds);
  tellGuess(player.world, room, own, value, trend);
  return { result: 0, trend };
}

/** Only fellows see the dials turn and hear the verdict. */
export function turnDials(world: World, room: Room<Code>, at: number, value: number): void {
  for (const fellow of fellowsOf(world, room, at)) {
    fellow.push('GResActivityDecodeAttemptGuess', { seat: seatName(at), value });
  }
}

function tellGuess(world: World, room: Room<Code>, at: number, value: number, trend: number): void {
  for (const fellow of fellowsOf(world, room, at)) {
    fellow.push('GResActivityDecodeOtherGuess', { seat: seatName(at), value, trend });
  }
}

// ── Second by second ───────────────────────────────────────────────────────────────────────────────────────────────

function act(player: Player, room: Room<Code>): void {
  const { game, rids, since } = room;
  const now = player.seconds;
  if (game.found) {
    if (now >= game.found.at + CHEERS) settle(player, room);
    return;
  }
  if (now < since + setting('Decode_Transition_Time')) return;
  for (const seat of rids.keys()) if (isRivals(room, seat) && mayGuess(room, seat)) think(player, room, seat);
  const isOver = now >= since + setting('Decode_Step_Time') || rids.every((_, seat) => !mayGuess(room, seat));
  if (!isOver || game.found) return;
  if (room.step === Step.ROUND_LAST) return settle(player, room);
  Object.assign(room, { step: room.step + 1, since: now });
  game.guessAt = thinkingTimes(player, now);
  const room_info = asTold(player, room);
  for (const one of playersIn(player.world, room)) one.push('GResActivityDecodeStepChange', { room_info });
}

function think({ world, seconds }: Player, room: Room<Code>, seat: number): void {
  const { dice } = world;
  const [least, most] = room.game.ranges[teamOf(seat)];
  const value = choose(dice.roll(), least, most, room.step === Step.ROUND_LAST ? seat % TEAM : null);
  const left = room.game.guessAt[seat] - seconds;
  if (left <= 0) tellGuess(world, room, seat, value, guess(room, seat, value, seconds));
  else if (left % DIALS_EVERY === 0) turnDials(world, room, seat, value);
}

/** Near the middle; at the last guess the three of a team share the range among them. */
function choose(roll: number, least: number, most: number, third: number | null): number {
  const share = third === null ? 0.3 + 0.4 * roll : (third + roll) / TEAM;
  return least + Math.floor(share * (most - least + 1));
}

/** The guess that came nearest; none at all if nobody of the team has guessed. */
function bestOf({ secret, values, last }: Code, team: number): number {
  const own = [...last, ...values].filter((value, at) => value !== NONE && teamOf(at % (2 * TEAM)) === team);
  return own.sort((a, b) => Math.abs(a - secret) - Math.abs(b - secret))[0] ?? NONE;
}

function settle(player: Player, room: Room<Code>): void {
  const { game } = room;
  const [result_A, result_B] = [bestOf(game, 0), bestOf(game, 1)];
  const [a, b] = [result_A, result_B].map((value) => (value === NONE ? Infinity : Math.abs(value - game.secret)));
  // Equally near, the first player's team has it.
  const nearest = a === b ? teamOf(seatOf(player, room)) : Number(b < a);
  const winner = game.found?.team ?? nearest;
  room.step = Step.END;
  const room_info = asTold(player, room);
  for (const one of playersIn(player.world, room)) {
    const win = teamOf(seatOf(one, room)) === winner;
    decode.leave(one);
    decodeSeason.finish(one, win);
    one.push('GResActivityDecodeSettle', { room_info, real_value: game.secret, result_A, result_B, win });
  }
}

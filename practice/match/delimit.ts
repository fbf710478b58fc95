// Cut up the land: six cuts, each through a new plot, and the better part for whoever cuts.
import type { DelimitPrize, DelimitRoom } from '../../data/schema/messages.d.ts';
import { COLUMNS, type Cut, ROWS, shareOf, sideOf } from '../../src/activity/minigame/delimit/land.ts';
import { DelimitLandStepType as Step } from '../../src/activity/minigame/match/steps.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { type Fields, MoneyEvent, type Player, refuse, settingIn, table, type World } from '../kit/index.ts';
import { fellowsOf, isRivals, playersIn, type Room, seatOf, TEAM, teamMatch, teamOf } from './room.ts';
import { matchSeason } from './season.ts';

/** In which step each of the six cuts: team A has the first, the fourth and the fifth. */
const STEPS = [1, 4, 5, 2, 3, 6];
/** A rival draws after so many seconds, and confirms a little later. */
const DRAWS = [3, 9] as const;
const CONFIRMS = 3;
/** Of so many lines that come to mind, a rival takes the best. */
const IDEAS = 4;
const PRIZES = [9, 12] as const;
const APART = 3;
const LARGE_PRIZE = 0.3;
/** A part smaller than this is no plot. */
const LEAST_SHARE = 0.01;
/** Tenths by which a score counts, for a plot of up to that share of the land. */
const ADDITIONS = [
  { share: 0.25, tenths: 20 },
  { share: 0.5, tenths: 15 },
  { share: 1, tenths: 10 },
];
const EFFECT = { adds: 1, scales: 2, swaps: 3 };

interface Prize {
  point: { x: number; y: number };
  type: number;
  event: boolean;
}

interface Land {
  prizes: Prize[];
  cut: Cut | null;
  isConfirmed: boolean;
  drawsAt: number;
  scores: { step: number; own_score: number; other_score: number }[];
}

export const setting = (key: string): number => settingIn('SystemStr', `Activity_Enclosure_${key}`);

export const delimitSeason = matchSeason(ActivityTyps.DelimitLand, {
  button: 'DelimitLandBtn',
  message: 'GResActivityDelimitMessage',
  why: MoneyEvent.DelimitReward,
  won: 'Activity_Enclosure_Win_Reward',
  lost: 'Activity_Enclosure_Lose_Reward',
  rewarded: () => setting('Get_Reward_Times'),
  goals: () => table('ActivityEnclosureGoalReward'),
  extras: () => table('ActivityEnclosureRandomReward'),
});

export const delimit = teamMatch<Land>({
  type: ActivityTyps.DelimitLand,
  rounds: 'Activity_Enclosure_Time',
  begin: (player, { since }) => ({ ...freshPlot(player, since), scores: [] }),
  found: (player, room) => player.push('GResActivityDelimitMatchSuccess', { room_info: asTold(player, room) }),
  act,
  kick: (player) => player.push('GResActivityDelimitKick', {}),
  say: (player, speaker, _, content) =>
    player.push('GResActivtyDelimitChat', { sender_rid: speaker.role.rid, content }),
});

function freshPlot(player: Player, since: number): Omit<Land, 'scores'> {
  const { dice } = player.world;
  const prizes: Prize[] = [];
  const wanted = dice.between(...PRIZES);
  for (let tries = 0; prizes.length < wanted && tries < 200; tries++) {
    const point = { x: dice.between(2, COLUMNS - 2), y: dice.between(2, ROWS - 2) };
    if (prizes.some((one) => Math.hypot(one.point.x - point.x, one.point.y - point.y) < APART)) continue;
    // The first is the surprise.
    const event = prizes.length === 0;
    const type = event ? dice.pick(table('ActivityEnclosureEvent')).Id : dice.chance(LARGE_PRIZE) ? 2 : 1;
    prizes.push({ point, type, event });
  }
  const drawsAt = since + setting('Settlement_Time') + dice.between(...DRAWS);
  return { prizes, cut: null, isConfirmed: false, drawsAt };
}

const asPrizes = (prizes: Prize[]): Fields<DelimitPrize>[] => prizes;
const drawerOf = (step: number): number => STEPS.indexOf(step);

export function asTold({ world }: Player, { step, since, rids, game }: Room<Land>): Fields<DelimitRoom> {
  const team = (which: number) => ({
    players: rids.slice(which * TEAM, (which + 1) * TEAM).map((rid, n) => {
      const { nick, head } = world.playerOf(rid)!.role;
      return { rid, nick, head, seat: STEPS[which * TEAM + n] };
    }),
  });
  const map = { points: asPrizes(game.prizes) };
  return { step, step_start_time: since, team_a: team(0), team_b: team(1), map, info: game.scores };
}

// ── A cut ──────────────────────────────────────────────────────────────────────────────────────────────────────────

/** Ends beside the land are fine as long as the line crosses it. */
function crosses(cut: Cut): boolean {
  const share = shareOf(cut);
  return share > LEAST_SHARE && share < 1 - LEAST_SHARE;
}

function partOf(prizes: Prize[], share: number) {
  const { tenths } = ADDITIONS.find((one) => share <= one.share + 1e-9)!;
  const plain = prizes.filter(({ event }) => !event);
  let score = plain.reduce(
    (sum, { type }) => sum + Number(table('ActivityEnclosurePoint').find((row) => row.Type === type)!.Point),
    0,
  );
  const effect = effectIn(prizes);
  if (effect?.Type === EFFECT.adds) score += Number(effect.Value);
  if (effect?.Type === EFFECT.scales) score *= Number(effect.Value) / 100;
  return { prizes, tenths, score: Math.max(0, Math.round((score * tenths) / 10)) };
}

function effectIn(prizes: Prize[]) {
  const event = prizes.find((one) => one.event);
  return event && table('ActivityEnclosureEvent').find(({ Id }) => Id === event.type);
}

/** What a cut brings to the team that makes it, which takes the better part, and to the other. */
export function outcomeOf(prizes: Prize[], cut: Cut) {
  const share = shareOf(cut);
  const above = partOf(
    prizes.filter(({ point }) => sideOf(cut, point) >= 0),
    share,
  );
  const below = partOf(
    prizes.filter(({ point }) => sideOf(cut, point) < 0),
    1 - share,
  );
  const [better, worse] = above.score >= below.score ? [above, below] : [below, above];
  // With the scores swapped, the poorer part is the better one.
  const isSwapped = effectIn(prizes)?.Type === EFFECT.swaps;
  const [own, other] = isSwapped ? [worse, better] : [better, worse];
  return { own, other, own_score: better.score, other_score: worse.score };
}

function invent(player: Player, prizes: Prize[]): Cut {
  const { dice } = player.world;
  const idea = (): Cut =>
    dice.chance(0.5)
      ? [
          { x: 0, y: dice.between(2, ROWS - 2) },
          { x: COLUMNS, y: dice.between(2, ROWS - 2) },
        ]
      : [
          { x: dice.between(3, COLUMNS - 3), y: 0 },
          { x: dice.between(3, COLUMNS - 3), y: ROWS },
        ];
  const gain = (cut: Cut): number => {
    const { own_score, other_score } = outcomeOf(prizes, cut);
    return own_score - other_score;
  };
  return Array.from({ length: IDEAS }, idea).sort((a, b) => gain(b) - gain(a))[0];
}

// ── The player ─────────────────────────────────────────────────────────────────────────────────────────────────────

function ownTurn(player: Player): Room<Land> {
  const room = delimit.room(player);
  if (drawerOf(room.step) !== seatOf(player, room) || room.game.isConfirmed) refuse('refused.delimitTurn');
  return room;
}

/** Only fellows see a line that is not confirmed. */
function showLine(world: World, room: Room<Land>, cut: Cut): void {
  const [cut_a, cut_b] = (room.game.cut = cut);
  for (const fellow of fellowsOf(world, room, drawerOf(room.step))) {
    fellow.push('GResActivityDelimitOtherDrawLine', { draw_seat: room.step, cut_a, cut_b });
  }
}

/** 0 when the line holds, until it is confirmed or another is drawn. */
export function draw(player: Player, cut: Cut): number {
  const room = ownTurn(player);
  const isWhole = cut.every(({ x, y }) => Number.isInteger(x) && Number.isInteger(y));
  if (!isWhole || !crosses(cut)) return 1;
  showLine(player.world, room, cut);
  return 0;
}

export function confirm(player: Player): number {
  const land = ownTurn(player).game;
  if (!land.cut) return 1;
  land.isConfirmed = true;
  return 0;
}

// ── Second by second ───────────────────────────────────────────────────────────────────────────────────────────────

function act(player: Player, room: Room<Land>): void {
  const { game, since, step } = room;
  const now = player.seconds;
  if (isRivals(room, drawerOf(step)) && now >= game.drawsAt) {
    if (game.cut) game.isConfirmed ||= now >= game.drawsAt + CONFIRMS;
    else showLine(player.world, room, invent(player, game.prizes));
  }
  // Somebody who stays silent gets the line he drew last, or any.
  if (now >= since + setting('Transition_Time')) game.isConfirmed = true;
  if (game.isConfirmed) finishStep(player, room);
}

function finishStep(player: Player, room: Room<Land>): void {
  const { game, step } = room;
  const cut = game.cut ?? invent(player, game.prizes);
  const { own, other, own_score, other_score } = outcomeOf(game.prizes, cut);
  game.scores.push({ step, own_score, other_score });
  Object.assign(room, { step: step + 1, since: player.seconds });
  Object.assign(game, freshPlot(player, player.seconds));
  const news = {
    new_step: room.step,
    room_info: asTold(player, room),
    info: {
      cut_a: cut[0],
      cut_b: cut[1],
      own_points: asPrizes(own.prizes),
      own_addition: own.tenths,
      owner_score: own_score,
      other_points: asPrizes(other.prizes),
      other_addition: other.tenths,
      other_score,
    },
  };
  for (const one of playersIn(player.world, room)) one.push('GResActivityDelimitStepChange', news);
  if (room.step === Step.LIMIT_SETTLE) settle(player, room);
}

/** The reward goes out at once: the client keeps it back until it has shown the last cut. */
function settle(player: Player, room: Room<Land>): void {
  const first = teamOf(seatOf(player, room));
  const lead = room.game.scores.reduce((sum, { step, own_score, other_score }) => {
    const gained = own_score - other_score;
    return sum + (teamOf(drawerOf(step)) === first ? gained : -gained);
  }, 0);
  const room_info = asTold(player, room);
  for (const one of playersIn(player.world, room)) {
    // A draw goes to the first player's team.
    const win = lead >= 0 === (teamOf(seatOf(one, room)) === first);
    delimit.leave(one);
    delimitSeason.finish(one, win);
    one.push('GResActivityDelimitSettle', { room_info, win });
  }
}

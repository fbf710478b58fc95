// The daily quiz: a run of questions for each company, its ranking, and the medals.
import type { GResAnswerStart, QuizRank } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { TitleType } from '../../src/company/titles/TitleType.ts';
import {
  corner,
  DAY,
  dayOf,
  diceFor,
  type Goods,
  kindOf,
  MsgRule,
  type Player,
  refuse,
  sendMail,
  share,
  table,
  when,
} from '../kit/index.ts';
import type { Argument } from '../kit/mail.ts';
import { wornFrame } from '../role/frames.ts';
import { grantTitle, holdsTitle } from '../role/titles.ts';
import { hoursOf, isOpenNow, setting } from './dailyHours.ts';

const MEDALS = 3;
const PAGE = 20;
const HOURS = 'Answer_Time';

interface Result {
  score: number;
  used_time: number;
}

interface Run {
  day: number;
  score: number;
  /** Places in the table of questions. */
  questions: number[];
  /** The place of the current question in this run. */
  at: number;
  streak: number;
  /** Right answers. */
  right: number;
  start_time: number;
  end_time: number;
  /** The option that was chosen for the last question, when the run is over. */
  chosen: number;
}

export const quiz = corner('quiz', () => ({
  /** The newest first: today's, and that of the day before. */
  runs: [] as Run[],
  /** When the clan was last asked for help. */
  askedAt: 0,
}));

const level = (): number => setting('Answer_Open_Level');
const runOn = (player: Player, day: number): Run | undefined => quiz(player).runs.find((run) => run.day === day);

export const quizIsOpen = (player: Player): boolean => isOpenNow(player, HOURS);
export const todaysRun = (player: Player): Run | undefined => runOn(player, dayOf(player.seconds));

export function requireQuiz(player: Player): void {
  if (player.role.company_level < level()) refuse('refused.quizLevel', level());
  if (!quizIsOpen(player)) refuse('refused.quizClosed');
}

/** Begins today's run, or goes on with it. */
export function enterRun(player: Player): Run {
  const begun = todaysRun(player);
  if (begun) return begun;
  requireQuiz(player);
  const day = dayOf(player.seconds);
  const count = setting('Answer_Num');
  const questions = player.world.dice.shuffled(table('AnswerBank').map((_, place) => place)).slice(0, count);
  const fresh: Run = {
    day,
    questions,
    at: 0,
    streak: 0,
    right: 0,
    score: 0,
    start_time: player.seconds,
    end_time: 0,
    chosen: 0,
  };
  quiz(player).runs = [fresh, ...quiz(player).runs.slice(0, 1)];
  return todaysRun(player)!;
}

export const questionOf = ({ questions, at }: Run) => table('AnswerBank')[questions[at]];

export function stateOf(run: Run): Partial<GResAnswerStart> {
  const { Type: type, Index: index } = questionOf(run);
  return {
    type,
    index,
    continuous_count: run.streak,
    remain_count: run.questions.length - 1 - run.at,
    current_score: run.score,
    start_time: run.start_time,
    ...(run.end_time ? { end_time: run.end_time, choose_option: run.chosen } : {}),
  };
}

// ── The ranking ────────────────────────────────────────────────────────────────────────────────────────────────────

/** Rivals answer at some time of the day: how they do is fixed from the morning on. */
function resultOn(player: Player, day: number, now: number): Result | null {
  if (kindOf(player) !== 'rival') {
    const run = runOn(player, day);
    return run ? { score: run.score, used_time: Math.min((run.end_time || now) - run.start_time, DAY - 1) } : null;
  }
  if (player.role.company_level < level()) return null;
  const dice = diceFor('quiz', player.role.rid, day);
  return { score: 40 * dice.between(6, 44), used_time: dice.between(70, 420) };
}

/** The higher score leads, then the faster run. */
function resultsOf({ world, seconds }: Player, day: number): ({ player: Player } & Result)[] {
  return world.companies
    .flatMap((player) => {
      const result = resultOn(player, day, seconds);
      return result ? [{ player, ...result }] : [];
    })
    .sort((a, b) => b.score - a.score || a.used_time - b.used_time);
}

/** While the quiz is open its own ranking is told, and at other times that of the last one. */
export function rankingPage(player: Player, page: number): { period: boolean; list: Partial<QuizRank>[] } {
  const hasOpened = player.seconds > hoursOf(player, HOURS)[0];
  const all = resultsOf(player, dayOf(player.seconds) - Number(!hasOpened));
  const start = PAGE * (Math.max(1, page) - 1);
  const list = all.slice(start, start + PAGE).map(({ player: one, score, used_time }, place) => {
    const { rid, nick, head, company_level } = one.role;
    return { rid, nick, head, hanger_id: wornFrame(one), company_level, rank: start + place + 1, score, used_time };
  });
  return { period: quizIsOpen(player), list };
}

export const medalHolders = (player: Player): string[] =>
  resultsOf(player, dayOf(player.seconds) - 1)
    .slice(0, MEDALS)
    .map((one) => one.player.role.nick);

// ── At midnight ────────────────────────────────────────────────────────────────────────────────────────────────────

when('newDay', (player) => {
  const yesterday = dayOf(player.seconds) - 1;
  const results = resultsOf(player, yesterday);
  for (const [place, winner] of results.slice(0, MEDALS).entries())
    if (!holdsTitle(winner.player, TitleType.Quiz, place + 1)) grantTitle(winner.player, TitleType.Quiz, place + 1);
  const rank = results.findIndex((one) => one.player === player) + 1;
  if (!rank) return;
  const row = table('AnswerRankReward').find(({ RankStart, RankEnd }) => RankStart <= rank && rank <= RankEnd);
  const goods = row?.Reward as Goods | undefined;
  const medal: Argument[] = [rank, [MsgRule.KnowMedal, rank]];
  if (rank <= MEDALS) sendMail(player, SecretaryType.MKnowAwardMedal, { detail: medal, goods: goods });
  else sendMail(player, SecretaryType.MKnowAwardNormal, { detail: [runOn(player, yesterday)!.right], goods: goods });
});

export const quizShare = share('quiz', [], (player, { kind, dice }) => {
  if (kind !== 'tycoon') return;
  const day = dayOf(player.seconds) - 1;
  const start_time = day * DAY;
  quiz(player).runs = [
    {
      day,
      questions: [0],
      at: 0,
      streak: 0,
      right: 8,
      score: 40 * dice.between(20, 40),
      start_time,
      end_time: start_time + 180,
      chosen: 1,
    },
  ];
});

// Daily tasks and achievements, and the dots that tell of a reward among them.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { corner, daily, isOpenTo, type Player, type Row, share, table, tally, when } from '../kit/index.ts';
import { roleShare } from '../role/share.ts';
import { businessShare } from '../shop/business.ts';
import { afterEachDeed } from '../world.ts';
import { measure } from './measures.ts';

/** What has to happen today, by the type of the daily task. */
export const DAILY_DEEDS: Record<number, string> = {
  10: 'takingsCollected',
  20: 'shopRestocked',
  30: 'publicize',
  40: 'staffHired',
  50: 'staffTrained',
  60: 'sharesBought',
  70: 'bankCredit',
  80: 'shopLevelNum',
  90: 'roleSkillLevelNum',
  100: 'openBriefcase',
  110: 'chat',
  120: 'exchangeSilverNum',
};

/** What is measured, by the type of the achievement; its level's `Supplement` narrows it. */
export const ACHIEVEMENT_KEYS: Record<number, string> = {
  10: 'companyLevel',
  20: 'shopNum',
  30: 'staffIdentity',
  40: 'shopIncome',
  50: 'roleHonor',
  60: 'land',
  70: 'publicize',
  80: 'stockIncome',
  90: 'staffStar',
  100: 'roleSkillLevelNum',
  110: 'dividend',
  120: 'clanTitle',
  130: 'pveWin',
  250: 'publicBuilding',
};

export const today = daily('daily-tasks', () => ({ claimed: [] as number[], boxes: [] as number[] }));
/** How many levels of each type are claimed. */
export const achieved = corner('achievements', () => ({ levels: {} as Record<number, number | undefined> }));
/** What the client knows to be waiting, by the type of its dot. */
const told = corner('task-dots', () => ({ waiting: {} as Record<number, string[] | undefined> }));

export const doneToday = (player: Player, { Index }: Row<'TaskDaily'>): number =>
  tally(player, DAILY_DEEDS[Index]).today;

export const activityScore = (player: Player): number =>
  table('TaskDaily').reduce((sum, { Index, Score }) => sum + (today(player).claimed.includes(Index) ? Score : 0), 0);

/** Each type with the level that is worked on; `next` is missing once the last is claimed. */
export function achievementsOf(player: Player) {
  const { levels } = achieved(player);
  return [...new Set(table('TaskAchievement').map(({ Index }) => Index))].map((type) => {
    const rows = table('TaskAchievement').filter(({ Index }) => Index === type);
    const level = levels[type] ?? 0;
    const next = rows.find(({ Level }) => Level === level + 1);
    const progress = next ? measure(player, ACHIEVEMENT_KEYS[type], next.Supplement) : rows.at(-1)!.Value;
    return { type, level, progress, next, isReached: !!next && progress >= next.Value };
  });
}

function dailyRewards(player: Player): string[] {
  const [{ claimed, boxes }, score] = [today(player), activityScore(player)];
  const tasks = table('TaskDaily').filter((row) => !claimed.includes(row.Index) && doneToday(player, row) >= row.Value);
  const ready = table('TaskDailyReward').filter(({ Index, Score }) => !boxes.includes(Index) && score >= Score);
  return [...tasks.map(({ Index }) => `task ${Index}`), ...ready.map(({ Index }) => `box ${Index}`)];
}

const achievementRewards = (player: Player): string[] =>
  achievementsOf(player).flatMap(({ type, level, isReached }) => (isReached ? `${type} ${level}` : []));

const rewardsWaiting = (player: Player): [dot: RedPointType, rewards: string[]][] => [
  [RedPointType.TaskDaily, isOpenTo(player, 'Daily') ? dailyRewards(player) : []],
  [RedPointType.TaskAchievement, isOpenTo(player, 'Achievement') ? achievementRewards(player) : []],
];

export const taskDots = (player: Player): RedPointType[] =>
  rewardsWaiting(player).flatMap(([dot, rewards]) => (rewards.length ? dot : []));

/** The dots under which something waits that the client has not heard of; it counts as heard from now on. */
function takeNews(player: Player): RedPointType[] {
  const { waiting } = told(player);
  return rewardsWaiting(player).flatMap(([dot, rewards]) => {
    const isNews = rewards.some((reward) => !waiting[dot]?.includes(reward));
    waiting[dot] = rewards;
    return isNews ? dot : [];
  });
}

// The client asks for all dots when it has loaded.
when('login', takeNews);

afterEachDeed((player) => {
  for (const red_point_type of takeNews(player)) player.push('GResRedPointInfo', { red_point_type });
});

/** A grown company has claimed what it has reached; a tycoon has left the last levels of a few for later. */
export const achievementShare = share('achievements', [businessShare, roleShare], (player, { kind }) => {
  if (kind === 'rival') return;
  const { levels } = achieved(player);
  for (const { Index, Level, Value, Supplement } of table('TaskAchievement')) {
    const isNext = Level === (levels[Index] ?? 0) + 1;
    const isLeft = kind === 'tycoon' && Level > 3 && Index % 30 === 0;
    if (isNext && !isLeft && measure(player, ACHIEVEMENT_KEYS[Index], Supplement) >= Value) levels[Index] = Level;
  }
});

import type { Row } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';

export interface AchievementEntry {
  type: number;
  progress: number;
  /** How many levels are claimed. */
  level: number;
}

export interface AchievementInWork extends AchievementEntry {
  /** The level that comes next, or the last one when all are claimed. */
  config_achieve: Row<'TaskAchievement'>;
}

export const isFinished = ({ level, config_achieve }: AchievementInWork): boolean => level === config_achieve.Level;

export const isClaimable = (one: AchievementInWork): boolean =>
  !isFinished(one) && one.progress >= one.config_achieve.Value;

/** Each type of achievement as the player stands with it: those to claim first, the finished last. */
export function achievementsInWork(): AchievementInWork[] {
  const levels = new Map<number, number>();
  for (const { Index } of lumo.Config.TaskAchievement) levels.set(Index, (levels.get(Index) ?? 0) + 1);
  const all = [...levels].flatMap(([type, count]) => {
    const { progress = 0, level = 0 } = lumo.TaskData.TaskAchievementList[type] ?? {};
    const config_achieve = lumo.GameConfig.ConfigTaskAchievement(type, level === count ? level : level + 1);
    return config_achieve ? [{ type, progress, level, config_achieve }] : [];
  });
  const place = (one: AchievementInWork): number => Number(isFinished(one)) - Number(isClaimable(one));
  return all.sort((a, b) => place(a) - place(b) || a.config_achieve.Order - b.config_achieve.Order);
}

import { Config, type Row } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';
import { Utils } from '../../core/Utils.ts';
import { text } from '../../core/words.ts';

const TITLE_NAMES = 420340;

export const bourseSetting = (key: string): number => Number(Config.BourseSystem[key]?.Value);

/** Today's, by the server's date. */
export function openingHours(): { startTime: number; endTime: number } {
  const [startTime, endTime] = String(Config.BourseSystemStr.Bourse_Open_Time?.Value)
    .split('*')
    .map((clock) => {
      const [hour, minute = 0, second = 0] = clock.split(':').map(Number);
      return Utils.getCurDayTime(hour, minute, second);
    });
  return { startTime, endTime };
}

export const stockLevelRow = (level: number): Row<'BoursePriceLevel'> | undefined => Config.BoursePriceLevel[level];

export const titleRow = (Level: number): Row<'BourseTitle'> | undefined =>
  GameConfig.selectOne('BourseTitle', { Level }) ?? undefined;

export const titleName = (level: number): string => text(TITLE_NAMES + level);

export const titlePicture = (level: number): string => `FBourse_Title${level}_png`;

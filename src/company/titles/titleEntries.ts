import { Config, type Row } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import { TitleType } from './TitleType.ts';

export type TitleEntry = Row<'RoleTitle'> & {
  /** In seconds: 0 while it is not held, `TIME_FOREVER` for one that is held for good. */
  remainTime: number;
  /** When it runs out. */
  end: number;
  isActivate: boolean;
  /** Earned, and waiting to be put in use. */
  isReady: boolean;
  /** How far a friend title has come. */
  details: string;
};

/** Every title that this platform shows: the held ones first. */
export function titleEntries(): TitleEntry[] {
  const { TIME_FOREVER } = lumo.AppConfig;
  const now = lumo.Utils.getServerTime();
  const hasFriends = lumo.SourceUtils.isWanBaOrWeiXin();
  return Object.values(Config.RoleTitle)
    .filter((row) => row.IsShow && (hasFriends || row.TitleType !== TitleType.Friend))
    .map((row) => {
      const record = lumo.RoleModule.titleList[`${row.TitleType}_${row.Index}`];
      const isReady = Boolean(record?.canActivate);
      const end = record && !isReady ? record.end_time : 0;
      const remainTime = end === TIME_FOREVER ? end : Math.max(0, end - now);
      return { ...row, remainTime, end, isActivate: remainTime > 0, isReady, details: record?.data ?? '' };
    })
    .sort((a, b) => Number(b.isActivate) - Number(a.isActivate) || b.TitleType - a.TitleType || a.Index - b.Index);
}

/** In thousandths, before the company's limit. Titles that only wait to be put in use count already. */
export const totalAddition = (entries: readonly TitleEntry[]): number =>
  entries.reduce((sum, { isActivate, isReady, Addition }) => sum + (isActivate || isReady ? Addition : 0), 0);

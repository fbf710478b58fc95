/*
 * Builds the rows of the daily list from a fixed programme. `dailyRows` drops entries whose screen
 * this client lacks, compares the company's level with the opening level, and asks the remaining
 * entries for their times, red dot and command. Texts, settings and dots are read anew at every
 * call, so a caller who wants a fresh dot has to call again. Nothing is cached here.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { hasScreen } from '../../../data/panelTable.ts';

/**
 * `sunday` is the base for day names: the day's number is added to it, so day 3 reads text 720047.
 */
const TEXT = { open: 723502, weekly: 723619, everyDay: 723504, on: 720043, sunday: 720044 };
const WEEK = 7;

export const DailyActivityState = { Open: 0, Gray: 1, Empty: 2 } as const;

/** One entry of the day's programme. */
export interface DailyActivity {
  /**
   * The company level from which the row is open; 0 where the setting is missing.
   */
  levelLimit: number;
  activityState: (typeof DailyActivityState)[keyof typeof DailyActivityState];
  activityNameStr: string;
  activityInfoStr: string;
  activityTimeStr: string;
  isShowRedPoint: boolean;
  activityBgRes: string;
  /** The notification that opens it. */
  clickCmd: string;
}

interface Entry {
  /** The first of its screens: without it there is no entry. */
  screen: string;
  /** The setting with its opening level. */
  level: string;
  /**
   * Text ids, turned into words when the rows are built.
   */
  words: [name: number, info: number];
  /**
   * This and the other functions put off reading `lumo` until a row is built, not when the module
   * loads.
   */
  times: () => string;
  isWaiting: () => boolean;
  picture: string;
  opens: () => string;
}

/**
 * A missing setting becomes an empty string, so callers can split and join without a check.
 */
const setting = (key: string): string => String(lumo.Config.SystemStr[key]?.Value ?? '');

/** "Daily 20:00:00-21:00:00", or the days by their names. */
export function weekLine(daysKey: string, timesKey: string): string {
  const days = setting(daysKey).split('*');
  const names = days.map((day) => text(TEXT.sunday + Number(day)));
  // '1*3*5' gives three names joined by commas; seven days or more give the one word for every
  // day.
  const when = days.length >= WEEK ? text(TEXT.everyDay) : `${text(TEXT.on)}${names.join(',')} `;
  // A string pattern replaces the first '*' alone, which is enough for one start and one end.
  return text(TEXT.weekly) + when + setting(timesKey).replace('*', '-');
}

const PROGRAMME: readonly Entry[] = [
  {
    screen: 'KnowExplainPanel',
    level: 'Answer_Open_Level',
    words: [723510, 723511],
    times: () => text(TEXT.open) + setting('Answer_Time').replace('*', '-'),
    isWaiting: () => lumo.KnowledgeData.checkKnowPop(),
    picture: 'DailyActivity_ItemBg1_jpg',
    opens: () => lumo.KnowCommand.OpenView,
  },
  {
    screen: 'FamousBanquetInviteView',
    level: 'Party_Open_Level',
    words: [725100, 725090],
    times: () => weekLine('Party_Open_Week', 'Party_Open_Time'),
    isWaiting: () => lumo.FamousBanquetData.FamousBanquetRedPoint(),
    picture: 'DailyActivity_ItemBg4_jpg',
    opens: () => lumo.FamousBanquetCommand.FamousBanquetInviteView,
  },
  {
    screen: 'GVEList',
    level: 'Daily_Gve_Open_Level',
    words: [723520, 723521],
    times: () => weekLine('Daily_Gve_Date_For_Week', 'Daily_Gve_Time'),
    isWaiting: () => lumo.GVEData.IsShowGVERedpoint(),
    picture: 'DailyActivity_ItemBg2_jpg',
    opens: () => lumo.GVECommand.GVEList,
  },
  {
    screen: 'WorldBoss',
    level: 'World_Boss_Open_Level',
    words: [723530, 723531],
    times: () => weekLine('World_Boss_Date_For_Week', 'World_Boss_Time'),
    isWaiting: () => lumo.WorldBossData.worldBossPoint(),
    picture: 'DailyActivity_ItemBg3_jpg',
    opens: () => lumo.ActivityCommand.WorldBoss,
  },
  {
    screen: 'DailyFeastView',
    level: 'DailyFeast_Open_Level',
    words: [723540, 723541],
    times: () => text(TEXT.open) + lumo.DailyFeastData.getOpenTime(),
    // Both are needed: a meal not yet eaten earns no dot outside its hours.
    isWaiting: () => lumo.DailyFeastData.checkInTime() && lumo.DailyFeastData.CanGet,
    picture: 'DailyFeast_bg2_jpg',
    opens: () => lumo.ActivityCommand.DailyFeastView,
  },
];

/** What recurs every day or week, as far as this client has its screens. */
const dailyActivities = (): Entry[] => PROGRAMME.filter(({ screen }) => hasScreen(screen));

/** The hub's rows, with their red dots as of now. The last one promises more. */
export function dailyRows(): DailyActivity[] {
  const rows = dailyActivities().map(({ level, words: [name, info], times, isWaiting, picture, opens }) => {
    const levelLimit = Number(lumo.Config.System[level]?.Value ?? 0);
    // Reaching the level is enough: with a limit of 6, level 6 is open. A closed row shows no dot,
    // and its `isWaiting` is not even asked.
    const isOpen = lumo.RoleData.CompanyLevel >= levelLimit;
    return {
      levelLimit,
      activityState: isOpen ? DailyActivityState.Open : DailyActivityState.Gray,
      activityNameStr: text(name),
      activityInfoStr: text(info),
      activityTimeStr: times(),
      isShowRedPoint: isOpen && isWaiting(),
      activityBgRes: picture,
      clickCmd: opens(),
    };
  });
  // It has no command and no words of its own; its state tells the list to treat it differently.
  const more: DailyActivity = {
    levelLimit: 0,
    activityState: DailyActivityState.Empty,
    activityNameStr: '',
    activityInfoStr: '',
    activityTimeStr: '',
    isShowRedPoint: false,
    activityBgRes: 'DailyActivity_ItemBg_Gray_jpg',
    clickCmd: '',
  };
  // The extra row is added even when no screen is present, so the result is never empty.
  return [...rows, more];
}

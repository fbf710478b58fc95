import { lumo } from '../lumo.ts';
import { Config, type Row } from './tables/Config.ts';
import { text } from './words.ts';

type Limit = Row<'FunctionLimit'>;

/** Kinds of rows: what the company level opens. */
const SHOWN = 2;
const GREY = 3;
const SHOWN_WITH_EFFECT = 4;
const TAB = 5;

function first(matches: (limit: Limit) => boolean): Limit | undefined {
  return Object.values(Config.FunctionLimit).find(matches);
}

function openLevel(matches: (limit: Limit) => boolean): number {
  return first(matches)?.CompanyLevel ?? 0;
}

/** From which company level on a view, a button, a tab or a building of the map is there. */
export class ConfigFunctionLimit {
  static GetOpenLevelByViewName(name: string): number {
    return openLevel((limit) => limit.HView === name);
  }

  /** Tells the player the level when the view is not open yet. */
  static FunctionIsOpen(name: string): boolean {
    const level = this.GetOpenLevelByViewName(name);
    if (lumo.RoleData.CompanyLevel >= level) return true;
    lumo.MessageTip.AddMessageInfo(text(741402, level));
    return false;
  }

  /** The tab, counted from 0, that a tabbed view has to leave out; -1 for none. */
  static GetTabLimitIndex(name: string): number {
    const level = lumo.RoleData.CompanyLevel;
    const tab = first((limit) => limit.Type === TAB && limit.HView === name && limit.CompanyLevel > level);
    return tab ? Number(tab.FuncName) - 1 : -1;
  }

  static GetBtnVisibleCompanyLevel(button: string): number {
    return openLevel(
      ({ Type, FuncName }) => (Type === SHOWN || Type === SHOWN_WITH_EFFECT) && String(FuncName) === button,
    );
  }

  static GetBtnGrayCompanyLevel(button: string): number {
    return openLevel(({ Type, FuncName }) => Type === GREY && String(FuncName) === button);
  }

  /** What opens at exactly that level; 0 for nothing. */
  static GetNpcByLevel(level: number): string | number {
    return first((limit) => limit.CompanyLevel === level)?.FuncName ?? 0;
  }

  static GetNpcCompanyLevel(building: number): number {
    return openLevel(({ FuncName }) => Boolean(FuncName) && Number(FuncName) === building);
  }
}

import { beforeEach, expect, test } from 'vitest';
import { lumo } from '../lumo.ts';
import { ConfigFunctionLimit } from './ConfigFunctionLimit.ts';
import { Language } from './Language.ts';
import { GameConfig } from './tables/GameConfig.ts';

const toasts: string[] = [];
const role = { CompanyLevel: 5 };

beforeEach(() => {
  toasts.length = 0;
  Object.assign(lumo, { RoleData: role, MessageTip: { AddMessageInfo: (text: string) => toasts.push(text) } });
  Language.getInstance().getObject()[741402] = 'from level %d';
  const rows: [index: number, type: number, name: string | number, view: string, level: number][] = [
    [9, 2, 'Car', 'car_open', 3],
    [2, 5, 2, 'car_open', 6],
    [3, 4, 'Auction', 'auction_open', 5],
    [4, 3, 'Daily', '', 8],
    [5, 1, 78, '', 7],
  ];
  const records = rows.map(([Index, Type, FuncName, HView, CompanyLevel]) => ({
    Index,
    Type,
    FuncName,
    HView,
    CompanyLevel,
  }));
  GameConfig.getInstance().parseConfig('FunctionLimit', records);
});

test('the row of the lowest index opens a view, whatever its kind', () => {
  expect(ConfigFunctionLimit.GetOpenLevelByViewName('car_open')).toBe(6);
  expect(ConfigFunctionLimit.FunctionIsOpen('car_open')).toBe(false);
  expect(ConfigFunctionLimit.FunctionIsOpen('auction_open')).toBe(true);
  expect(ConfigFunctionLimit.FunctionIsOpen('unlisted')).toBe(true);
  expect(toasts).toEqual(['from level 6']);
});

test('a tab is left out until its level is reached', () => {
  expect(ConfigFunctionLimit.GetTabLimitIndex('car_open')).toBe(1);
  role.CompanyLevel = 6;
  expect(ConfigFunctionLimit.GetTabLimitIndex('car_open')).toBe(-1);
  role.CompanyLevel = 5;
});

test('buttons and buildings have their own rows', () => {
  expect(ConfigFunctionLimit.GetBtnVisibleCompanyLevel('Auction')).toBe(5);
  expect(ConfigFunctionLimit.GetBtnVisibleCompanyLevel('Daily')).toBe(0);
  expect(ConfigFunctionLimit.GetBtnGrayCompanyLevel('Daily')).toBe(8);
  expect(ConfigFunctionLimit.GetNpcCompanyLevel(78)).toBe(7);
  expect(ConfigFunctionLimit.GetNpcByLevel(7)).toBe(78);
  expect(ConfigFunctionLimit.GetNpcByLevel(99)).toBe(0);
});

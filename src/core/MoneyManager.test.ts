/*
 * Checks the paying rules of MoneyManager, and how Exchange reads its rows, against a faked
 * `lumo`. The faked guide, toast and dialog all write to one list, `told`, so a test sees what the
 * player would be told and in what order. A dialog also leaves its callback in `confirm`, with
 * which a test answers in the player's place.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { lumo } from '../lumo.ts';
import { Exchange } from './Exchange.ts';
import { Language } from './Language.ts';
import { MoneyEvent } from './MoneyEvent.ts';
import { MoneyManager } from './MoneyManager.ts';
import { MoneyTypeConfig } from './MoneyTypeConfig.ts';
import { Config } from './tables/Config.ts';
import { GameConfig } from './tables/GameConfig.ts';

const { MTC_CASH, MTC_SILVER, MTC_GOLD, MTC_BINDING_GOLD, MTC_PERSONAL_CASH, MTC_ADVANCE, MTC_CLAN } = MoneyTypeConfig;

const scene = { inBcMap: false };
const told: unknown[] = [];
let confirm: (agreed: boolean) => void;

beforeEach(() => {
  told.length = 0;
  scene.inBcMap = false;
  // Balances may come as texts.
  const RoleData = { Cash: '100', Silver: 50, Gold: 40, BindingGold: '60', PersonalCash: 0 };
  // RoleData is built anew for each test, so a balance that MoneyAct has changed does not reach
  // the next one.
  Object.assign(lumo, {
    RoleData,
    ShopData: { ExpIncome: 7 },
    SceneData: scene,
    ActivityBcData: { curVisitFile: 2, FileData: { 2: { game: { bc_points: 5 } } } },
    FailGuideType: { PersonalCash: 'more personal cash', Gold: 'more gold', Silver: 'more silver', Cash: 'more cash' },
    FailGuideUtil: { Instance: { Show: (kind: string) => told.push(kind) } },
    MessageTip: { AddMessageInfo2Tag: (key: number) => told.push(key) },
    UpManager: {
      dialog: (text: string, callback: typeof confirm) => {
        told.push(text);
        confirm = callback;
      },
    },
  });
  // Costs of DepartmentCleanCd are for gold alone here, and MTC_GOLD from 90 up opens a question
  // first.
  GameConfig.getInstance().parseConfig('BindingGoldLimit', [{ Event: MoneyEvent.DepartmentCleanCd }]);
  GameConfig.getInstance().parseConfig('System', [{ Key: 'Gold_Cost_Prompt', Value: 90 }]);
});

describe('MoneyCheck', () => {
  test('names the price where the caller has no question of its own', () => {
    Language.getInstance().getObject().GoldCostPrompt = 'Spend %s%s?';
    // 60 binding gold and 40 gold cover the 95, which is past the limit of 90. The prompt is left
    // empty, so the text comes from GoldCostPrompt, its two places filled with the picture and the
    // price.
    MoneyManager.MoneyCheck(MTC_GOLD, 95);
    expect(told).toEqual(['Spend [img]FCommon_Gold_png[/img]95?']);
  });

  // Both golds together make 60 + 40 = 100, so 80 passes and 101 fails. With DepartmentCleanCd the
  // 60 do not count, and 40 is less than 41. Paying 100 in binding gold raises no question, since
  // that belongs to MTC_GOLD. Zero still calls back; a negative amount fails without a word.
  test.each([
    ['nothing to pay', MTC_CASH, 0, undefined, true, []],
    ['a negative amount', MTC_CASH, -1, undefined, false, []],
    ['cash', MTC_CASH, 100, undefined, true, []],
    ['too little cash', MTC_CASH, 101, undefined, false, ['more cash']],
    ['too little silver', MTC_SILVER, 51, undefined, false, ['more silver']],
    ['too little personal cash', MTC_PERSONAL_CASH, 1, undefined, false, ['more personal cash']],
    ['gold for what binding gold lacks', MTC_GOLD, 80, undefined, true, []],
    ['too little gold of both kinds', MTC_GOLD, 101, undefined, false, ['more gold']],
    ['gold alone', MTC_GOLD, 41, MoneyEvent.DepartmentCleanCd, false, ['more gold']],
    ['binding gold with gold', MTC_BINDING_GOLD, 100, undefined, true, []],
    ['too little binding gold', MTC_BINDING_GOLD, 101, undefined, false, ['more gold']],
    ['money that cannot be paid with', MTC_CLAN, 1, undefined, false, []],
  ])('%s', (_, type, amount, reason, passes, reactions) => {
    const callback = vi.fn();
    expect(MoneyManager.MoneyCheck(type, amount, reason, callback)).toBe(passes);
    expect(callback.mock.calls).toEqual(passes ? [[true]] : []);
    expect(told).toEqual(reactions);
  });

  test('much gold is asked for first; only a yes calls back, on its target', () => {
    const target = { paid: 0 };
    const pay = function (this: typeof target): void {
      this.paid++;
    };
    // 90 is the limit itself and already asks. False means here that the answer is still open, not
    // that money is missing.
    expect(MoneyManager.MoneyCheck(MTC_GOLD, 90, null, pay, 'for 90?', false, target)).toBe(false);
    confirm(false);
    expect([told, target.paid]).toEqual([['for 90?'], 0]);
    confirm(true);
    expect(target.paid).toBe(1);
    // With `skipPrompt` the same price passes at once.
    expect(MoneyManager.MoneyCheck(MTC_GOLD, 90, null, pay, '', true, target)).toBe(true);
  });

  test('in the business competition points are the money', () => {
    scene.inBcMap = true;
    expect([MTC_CASH, MTC_GOLD].map((type) => MoneyManager.getMoney(type))).toEqual([5, 5]);
    expect(MoneyManager.MoneyCheck(MTC_CASH, 6)).toBe(false);
    // Personal cash is judged by the same 5 points, but its shortage opens the guide instead of
    // the toast.
    expect(MoneyManager.MoneyCheck(MTC_PERSONAL_CASH, 6)).toBe(false);
    expect(told).toEqual([370383, 'more personal cash']);
  });
});

test('the plain check tells nobody, and refuses to judge nothing', () => {
  expect(MoneyManager.CheckMoney(MTC_CASH, 101)).toBe(false);
  // The player has 60 binding gold, yet the plain check has no case for that kind; MoneyCheck adds
  // up both golds itself.
  expect(MoneyManager.CheckMoney(MTC_BINDING_GOLD, 1)).toBe(false);
  expect(told).toEqual([]);
  // MoneyCheck lets zero pass before it would get here.
  expect(() => MoneyManager.CheckMoney(MTC_CASH, 0)).toThrow('value <= 0');
});

test('balances are added to as numbers', () => {
  MoneyManager.MoneyAct(MTC_CASH, 5);
  // The balance was the text '100'; joined instead of added it would read '1005'.
  expect(MoneyManager.getMoney(MTC_CASH)).toBe(105);
  expect(MoneyManager.getMoney(MTC_ADVANCE)).toBe(7);
});

test('exchange rates are rows of their table', () => {
  // The row is put in long after Exchange was imported, so it has to be looked up at the moment of
  // reading.
  Config.Exchange.Cd_Gold = { Key: 'Cd_Gold', Value1: 60, Value2: 1 };
  expect(Exchange.Cd_Gold?.Value1).toBe(60);
  expect(Exchange.Cash_Gold).toBeUndefined();
});

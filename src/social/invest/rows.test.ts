import { beforeEach, expect, test } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { lumo } from '../../lumo.ts';
import '../../register.ts';
import { FriendPresentItem } from '../friends/present/FriendPresentItem.ts';
import { SocialInvestDividentView } from './SocialInvestDividentView.ts';
import { SocialInvestInfoItem } from './SocialInvestInfoItem.ts';
import * as skins from './skins.tsx';
import * as presentSkins from '../friends/present/skins.tsx';

let ui: UiStage;

beforeEach(() => {
  Object.assign(lumo, skins, presentSkins);
  ui = new UiStage();
  loadTexts();
});

test.each([
  [90_000, '2天'],
  [86_400, '1天'],
  [null, null],
])('a present that expires in %s seconds says %s', (seconds, said) => {
  const row = ui.stage.addChild(new FriendPresentItem());
  const expire_time = seconds === null ? 2147483647 : lumo.Utils.getServerTime() + seconds;
  row.data = { item_id: 9054, number: 3, expire_time };
  expect([row.Time.visible ? row.Time.text : null, row.TimeSign.visible]).toEqual([said, said !== null]);
  expect([row.NameLabel.text, row.LevelLabel.text]).toEqual(['培训卡', '3']);
});

test.each([
  { share: 12.5, label: '12.50%', filled: 2.5 / 90, wealth: 123456, money: '12万' },
  { share: 30, label: '30%', filled: 20 / 90, wealth: 99999, money: '99999' },
  { share: 8, label: '8%', filled: 0, wealth: 0, money: '0' },
])('an investment of $share per cent', ({ share, label, filled, wealth, money }) => {
  const row = ui.stage.addChild(new SocialInvestInfoItem());
  const company = { head: 1, company_rid: 5, head_url: 0, hanger_id: 0, company_name: '远航', company_level: 3 };
  row.data = { ...company, company_wealth: wealth, share };
  expect([row.m_pProgressBar.labelDisplay!.text, row.MoneyLabel.text, row.LvLabel.text]).toEqual([
    label,
    money,
    'Lv 3',
  ]);
  expect(row.m_pProgressBar.share).toBeCloseTo(filled);
});

test('a dividend from a company that the player has left shows no share', () => {
  const dividend = (company_rid: number) => ({ company_name: 'a', dividend_money: 9, dividend_time: 1, company_rid });
  const InvestData = {
    DividendList: [dividend(5), dividend(6)],
    getInvestAndDividendList: () => ({ for() {} }),
    getInvest: (rid: number) => (rid === 5 ? { share: 12 } : undefined),
  };
  Object.assign(lumo, { InvestData, SocialInvestCommand: { INVEST_DIVIDENT_REFRESH: 'refresh' } });
  const view = ui.stage.addChild(new SocialInvestDividentView());
  expect(view.dataList.map(({ company_rid, share }) => [company_rid, share])).toEqual([
    [5, 12],
    [6, 0],
  ]);
  expect(view.Empty.visible).toBe(false);
});

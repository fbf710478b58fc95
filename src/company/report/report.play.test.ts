/*
 * Checks the chart's scale by itself and the rest of the report in a running game, from the
 * server's answer to what the panels show. Expected dates are computed from the game's server time
 * through datesReported, which lists today first.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';
import { scaleFor } from './chart.ts';
import { datesReported, emptyDay, incomeFields, monthAndDay } from './dayRecord.ts';

// The amounts sit at the edges of the scale. All zeros still give a top of 1000, so drawCurve
// never divides by 0. Exactly 10 000 keeps its top, while 100 000 001 goes up to the next power of
// ten. For -123 456 the size counts without the sign: top 1 000 000 in units of 10 000 is 100, in
// five steps of 20.
test.each([
  { amounts: [0, 0], top: 1000, unit: 600909, labels: '0.2 0.4 0.6 0.8 1' },
  { amounts: [10_000], top: 10_000, unit: 600910, labels: '0.2 0.4 0.6 0.8 1' },
  { amounts: [5, -123_456], top: 1_000_000, unit: 600910, labels: '20 40 60 80 100' },
  { amounts: [100_000_001], top: 1_000_000_000, unit: 600911, labels: '2 4 6 8 10' },
])('$amounts are charted up to $top', ({ amounts, top, unit, labels }) => {
  expect(scaleFor(amounts)).toEqual({ top, unit, labels: labels.split(' ') });
});

test('the week has seven days whatever the server lists', async () => {
  await play();
  const dates = datesReported(lumo.Utils.getServerTime());
  const day = (ymd: number, income_total: number) => ({ ...emptyDay(ymd), income_total });
  // Two entries for the same date and one from far outside the week. The first of the pair is
  // kept, the stray one is dropped, and days without an entry are filled with 0.
  lumo.CompanyModule.SevenDayIncomeResp({ list: [day(dates[2], 5), day(dates[2], 6), day(20010101, 7)] });
  // The answer is stored with today first, so the day two days ago is at index 2. The list is
  // turned oldest first when CompanyReportPanel refreshes.
  expect(lumo.RoleData.IncomeList.map(({ income_total }) => income_total)).toEqual([0, 0, 5, 0, 0, 0, 0]);
});

test('the detail begins today and pages back through the week', async () => {
  const game = await play();
  const dates = datesReported(lumo.Utils.getServerTime()).map(monthAndDay);
  await game.open(lumo.CompanyCommand.COMPANYREPORT);
  const report = game.view(lumo.CompanyReportPanel);
  expect(report.m_pListView.items.map(({ ymd }) => ymd)).toEqual(dates);
  await game.tap(report.m_pDetailBtn);
  const { m_pTitleLbl, m_pLeftBtn, m_pRightBtn } = game.view(lumo.ReportDetailPanel);
  expect([m_pTitleLbl.text, m_pRightBtn.visible]).toEqual([expect.stringContaining(dates[0]), false]);
  // Seven dates need six taps to get from the newest to the oldest.
  for (let day = 1; day < dates.length; day++) await game.tap(m_pLeftBtn);
  expect([m_pTitleLbl.text, m_pLeftBtn.visible]).toEqual([expect.stringContaining(dates[6]), false]);
});

test('what is at 0 is put away until the player asks for it', async () => {
  const game = await play();
  await game.open(lumo.CompanyCommand.COMPANYREPORT);
  const [today] = datesReported(lumo.Utils.getServerTime());
  const income = { dividend_income: 7, task_daily_award: 5, income_total: 12 };
  // The total is given along with its parts, 7 + 5 = 12, since the panel reads income_total and
  // does not add up the kinds.
  lumo.CompanyModule.SevenDayIncomeResp({ list: [{ ...emptyDay(today), ...income }] });
  await game.tap(game.view(lumo.CompanyReportPanel).m_pDetailBtn);
  const { m_pIncomeGroup } = game.view(lumo.ReportDetailPanel);
  const shown = () =>
    m_pIncomeGroup.children.flatMap((row) =>
      row instanceof lumo.ReportDetailItem && row.visible ? row.ItemValue.text : [],
    );
  // Two of the thirteen kinds remain, in the order of incomeFields, where the dividend comes
  // before the daily award.
  expect(shown()).toEqual(['7', '5']);
  // The last child of the group is its fold line, and a tap on it brings all the rows back.
  await game.tap(m_pIncomeGroup.children.at(-1)!);
  expect(shown()).toHaveLength(incomeFields.length);
});

test('a report that stays open over midnight begins with the new day', async () => {
  const game = await play();
  await game.open(lumo.CompanyCommand.COMPANYREPORT);
  await game.skip({ hours: 24 });
  // Taken after the skip, so that it names the new day and not the one on which the report was
  // opened.
  const [today] = datesReported(lumo.Utils.getServerTime()).map(monthAndDay);
  expect(game.view(lumo.CompanyReportPanel).m_pListView.items[0].ymd).toBe(today);
});

test('in English, the days of the report name their month', async () => {
  // Months count from 0, so this is noon on 3 February. Six days earlier is 28 January, which
  // makes the week span two months.
  const game = await play({ language: 'En', at: Number(new Date(2026, 1, 3, 12)) });
  await game.open(lumo.CompanyCommand.COMPANYREPORT);
  const days = game.view(lumo.CompanyReportPanel).m_pListView.items.map(({ ymd }) => ymd);
  // Month and day are joined by a no-break space; an ordinary one would not compare equal.
  expect([days[0], days[6]]).toEqual(['Feb\u00a03', 'Jan\u00a028']);
});

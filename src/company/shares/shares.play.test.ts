/*
 * Plays the dividend, the capital call and the pie through the client's own panels against a
 * practice server, and compares what the panels show with what the client's role data and the
 * server's player hold. Each test starts a game of its own, with given changing the player
 * beforehand where a special state is needed. Time is moved by skip and wait, since both tabs lock
 * themselves after a turn. The last test calls slicesOf directly and needs the game only for its
 * data and language.
 */
import { expect, test } from 'vitest';
import { ownership, ownShare } from '../../../practice/company/holders.ts';
import { loans } from '../../../practice/market/loans.ts';
import { standing } from '../../../practice/role/standing.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { slicesOf } from './slices.ts';

async function openDividend(game: Playing) {
  await game.open(lumo.CompanyCommand.DIVIDEND, 0);
  return game.view(lumo.CompanyDividendPanel);
}

test('a dividend turns cash into personal cash and prestige, stands in the books, and must be waited for', async () => {
  const game = await play();
  const { RoleData } = lumo;
  const [cash, personal] = [RoleData.Cash, RoleData.PersonalCash];
  await game.open(lumo.CompanyCommand.COMPANY, { index: 2 });
  await game.tap(game.view(lumo.CompanyStockPanel).m_pDividendBtn);
  const view = game.view(lumo.CompanyDividendPanel);
  // The player need not be the first on a server's list.
  RoleData.Shareholder.reverse();
  // One press raises the sum by a step, to the 20,000 on which the figures below rest.
  await game.tap(view.m_pSelectProgress.img_addBtn);
  await game.tap(view.m_pDoBtn);
  await game.confirm();

  // 52.5% of 20,000, less a fifth.
  expect(await game.confirm()).toContain('8,400');
  expect([RoleData.Cash, RoleData.PersonalCash]).toEqual([cash - 20_000, personal + 8400]);
  // The client's prestige must agree with what the server has reckoned for itself.
  expect(RoleData.PrestigeExp).toBe(standing(game.player).prestige_exp);
  expect([view.grpSlider.visible, view.group_time.visible]).toEqual([false, true]);

  await game.skip({ minutes: 5 });
  // The wait is over by now; this gives the countdown time to notice and bring the slider back.
  await game.wait(1500);
  expect([view.grpSlider.visible, view.group_time.visible]).toEqual([true, false]);

  await game.open(lumo.CompanyCommand.COMPANYREPORT);
  expect(RoleData.IncomeList.at(-1)!.company_dividend).toBe(-20_000);
  await game.tap(text(742303));
  expect(game.read()).toContain('20,000');
});

test('a dividend that was paid without an answer must be waited for, too', async () => {
  const game = await play();
  const view = await openDividend(game);
  // The server pays, but its answer does not arrive, so the panel has to learn of the wait in some
  // other way than from the reply to pay.
  game.loseAnswer('GReqCompanyDividend');
  await game.tap(view.m_pDoBtn);
  await game.confirm();
  await game.wait(12_000);
  expect([view.m_pDoBtn.visible, view.group_time.visible]).toEqual([false, true]);
});

test('the slider at its end asks for a sum that the server takes', async () => {
  // An uneven amount, so that the end of the slider is not simply a multiple of the step and both
  // sides must round down alike.
  const game = await play({ given: (player) => void (player.role.cash = 1_234_567) });
  const view = await openDividend(game);
  await game.drag(view.m_pSelectProgress.hs_sliderBar.thumb!, { by: { x: 520 } });
  await game.tap(view.m_pDoBtn);
  await game.confirm();
  const rate = Number(lumo.Config.SystemScroll.Company_Dividend_Cash_Max_Rate!.Value);
  expect(game.player.role.cash).toBe(1_234_567 - Math.floor((1_234_567 * rate) / 1000));
});

test.each([
  { why: 'cash below the smallest dividend', cash: 9000 },
  { why: 'too little cash to spare the smallest dividend', cash: 10_500 },
])('$why greys the button, which then gives advice', async ({ cash }) => {
  const game = await play({ given: (player) => void (player.role.cash = cash) });
  const view = await openDividend(game);
  expect(view.m_pDoBtn.gray).toBe(true);
  // Grey is only a look here: the button still takes the tap, and act finds least above most and
  // explains the shortage.
  await game.tap(view.m_pDoBtn);
  expect(game.shows(lumo.FailGuideViewNew)).toBe(true);
});

test('the bank forbids a dividend on borrowed money', async () => {
  const game = await play({ given: (player) => void (loans(player).credit = { cash: 6_000_000, status: 0 }) });
  await game.tap((await openDividend(game)).m_pDoBtn);
  expect(game.read(game.view(lumo.UIDialog))).toContain(text(104288));
  // The refusal must come from the client, before any request goes out.
  expect(game.requests).not.toContain('GReqCompanyDividend');
});

test('new capital enlarges the own share, and the other holders answer the call', async () => {
  const game = await play();
  const [cash, share] = [lumo.RoleData.Cash, ownShare(game.player)];
  await game.open(lumo.CompanyCommand.DIVIDEND, 1);
  const view = game.view(lumo.CompanyCapitalPanel);
  await game.tap(view.m_pDoBtn);
  await game.confirm();
  // The slider was not touched, so this is the least sum for the company's level.
  expect(await game.confirm()).toContain('36,000');
  expect(lumo.RoleData.Cash).toBe(cash + 36_000);
  expect(lumo.RoleData.getMySharePercent()).toBeGreaterThan(share);
  // The button has given way to the countdown, and the holders who have not yet answered are
  // marked as undecided.
  expect([view.m_pDoBtn.visible, game.read()]).toEqual([false, expect.stringContaining(text(402262))]);

  await game.skip({ minutes: 1 });
  // After a minute no stake may still be at 0, and both answers, joined and declined, must occur.
  expect(new Set(ownership(game.player).stakes.map((held) => held.add_money_flag))).toEqual(new Set([1, 2]));
});

test('a young company is told when capital opens', async () => {
  const game = await play({ given: (player) => void (player.role.company_level = 5) });
  await game.open(lumo.CompanyCommand.DIVIDEND, 1);
  const { m_pDoBtn } = game.view(lumo.CompanyCapitalPanel);
  await game.tap(m_pDoBtn);
  // The tap brings up the reason kept in whyNot, with 8 as the level that is needed.
  expect([m_pDoBtn.gray, game.toasts.at(-1)]).toEqual([true, text(402261, 8)]);
});

test('the pie gives large holders a slice each, and its labels add up to a hundred', async () => {
  await play({ language: 'En' });
  const [own] = lumo.RoleData.Shareholder;
  const labels = (...shares: number[]) =>
    slicesOf(shares.map((share, n) => ({ ...own, member_id: own.member_id + n, name: `H${n}`, share })))
      .map(({ name, label }) => `${name} ${label}`.trim())
      .join(', ');
  expect(labels(100)).toBe('You 100%');
  expect(labels(95, 5)).toBe('You 95%, H1 5%');
  // Two small holdings, 9 and 6, are put together as 15, whereas the single 5 above keeps its
  // name.
  expect(labels(60, 25, 9, 6)).toBe('You 60%, H1 25%, Others 15%');
  // Two decimals are enough for the labels to add up: 33.33 + 33.33 + 33.34 = 100.
  expect(labels(33.333, 33.333, 33.334)).toBe('You 33.33%, H1 33.33%, H2 33.34%');
});

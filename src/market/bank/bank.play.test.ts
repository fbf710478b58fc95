/*
 * Plays the bank from taps on its panels through to the player's state in the practice game, and
 * checks that both sides agree. Each test starts a game of its own, opens panels by command and
 * reads the outcome from the views, from lumo and from game.player. Some hold back, refuse or lose
 * an answer to see how the client copes, and others move the clock to reach a seal or the closing
 * time.
 */
import { expect, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import { inbox, MoneyEvent, moneyLog, pay } from '../../../practice/kit/index.ts';
import { creditTerms, debtOf, loans } from '../../../practice/market/loans.ts';
import { standing } from '../../../practice/role/standing.ts';
import { play } from '../../../tests/support/play.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { BankRepayItem } from './BankRepayItem.ts';
import type { PledgeItem, PledgeShopItem } from './pledgeRows.ts';
import { isClosingBooks } from './terms.ts';
import { withBreaks } from './wording.ts';

/**
 * JavaScript counts months from 0, so 5 is June. The time is local.
 */
const at = (hour: number, minute: number): number => new Date(2026, 5, 10, hour, minute).getTime();
/**
 * A shop counts as pledged while its mortgage_time is not 0.
 */
const pledgedShops = () => Object.values(lumo.ShopData.ShopDataList).filter((shop) => shop.mortgage_time).length;

test('a credit loan is taken in whole ten thousands, and only one at a time', async () => {
  const game = await play({ given: (player) => void (standing(player).honor = 1) });
  const cash = lumo.RoleData.Cash;
  await game.open(lumo.BankCommand.LOAN_PANEL);
  const view = game.view(lumo.BankCreditLoan);
  expect([view.slider.getValue(), view.slider.getMaximum()]).toEqual([500_000, creditTerms(game.player).Amount]);
  // 35,500 holds three whole ten thousands, so 30,000 is lent and the odd 5,500 is left out.
  view.slider.setValue(35_500, true);
  await game.tap(view.cb_loanBtn);
  expect([lumo.RoleData.Cash - cash, view.loanMoney.text, view.canLoanMoney.text]).toEqual([
    30_000,
    '30,000',
    '970,000',
  ]);
  expect(view.cb_loanBtn.gray).toBe(true);
  // The grey button still takes the tap, but it answers with a message and the debt stays at
  // 30,000.
  await game.tap(view.cb_loanBtn);
  expect([game.toasts.at(-1), debtOf(game.player)]).toEqual([text(740406), 30_000]);
});

test('where little credit is left, each press changes what is lent', async () => {
  const game = await play({ given: (player) => void (standing(player).honor = 0) });
  await game.open(lumo.BankCommand.LOAN_PANEL);
  const { slider, lbl_amount } = game.view(lumo.BankCreditLoan);
  const offered = [lbl_amount.text];
  // Each press must take off one step of ten thousand, so the offers run from 30,000 to 20,000 to
  // 10,000.
  for (let press = 0; press < 2; press++) {
    await game.tap(slider.img_subBtn);
    offered.push(lbl_amount.text);
  }
  expect(offered).toEqual(['3万', '2万', '1万']);
});

test('the secretary notes each new debt; the bank writes from midnight of the day before a shop is sealed, and when it is', async () => {
  const game = await play({ at: new Date(2026, 5, 1, 12).getTime() });
  const notes = () => inbox(game.player).mails.filter(({ type }) => type === SecretaryType.RBankReturn);
  const letters = () =>
    lumo.SecretaryData.MessageList.filter(({ type }) => type === SecretaryType.MSystemGMNotice).map((letter) =>
      lumo.SecretaryData.GetBriefString(letter, letter.type, false),
    );
  const pledged = lumo.ShopData.shops.slice(0, 3).map(({ building_id }) => building_id);
  await game.open(lumo.BankCommand.LOAN_PANEL);
  await game.tap(game.view(lumo.BankCreditLoan).cb_loanBtn);
  expect(notes()).toHaveLength(1);
  lumo.BankData.pledge(pledged);
  // From noon on 1 June this leads to 23:00 on 2 June, an hour before the bank may write. The
  // second note belongs to the pledge.
  await game.skip({ hours: 35 });
  expect([notes().length, letters()]).toEqual([2, []]);
  // Now it is 01:00 on 3 June, past the midnight that begins the day before the seal.
  await game.skip({ hours: 2 });
  // The names are joined in the order in which the shops were pledged, and the letter has to keep
  // that order.
  const names = pledged.map((id) => text(500000 + lumo.ShopData.ShopDataList[id].building_type)).join('、');
  expect(letters()).toEqual([text('bank.sealsTomorrowInFull', names)]);
  await game.open(lumo.SSecretaryCommand.SSECRETARY_MAIN, { tabs: 1 });
  expect(game.read()).toContain(lumo.Utils.ConvertNumberCommon(debtOf(game.player)));
  // This reaches 13:00 on 4 June, 73 hours after the pledge, when the shops have been sealed.
  await game.skip({ hours: 36 });
  expect(letters()).toContain(text('bank.sealedInFull', names));
  await game.open(lumo.BuildingCommand.BUILDING_VIEW);
  expect(game.read()).toContain(text('shopWork.loanOverdue'));
  await game.open(lumo.BankCommand.LOAN_PANEL, { index: 2 });
  // The pattern accepts any date and time made of two words, so that only the wording around them
  // is fixed.
  expect(game.read()).toMatch(new RegExp(text('bank.sealedSince', '\\S+ \\S+')));
});

test('a loan that is answered after the bank has closed is still known', async () => {
  const game = await play();
  await game.open(lumo.BankCommand.LOAN_PANEL);
  // The request goes out, but its answer waits until the panel has been closed. The loan can be
  // known afterwards only if it is recorded outside the panel.
  game.hold('GReqLoanCredit');
  await game.tap(game.view(lumo.BankCreditLoan).cb_loanBtn);
  await game.close();
  await game.release('GReqLoanCredit');
  expect(lumo.BankData.getLoanCreditNum()).toBe(loans(game.player).credit!.cash);
});

test('a refused half is asked about again; after a paid half the rest goes without a question', async () => {
  const game = await play({ given: (player) => void (loans(player).credit = { cash: 1_000_000, status: 0 }) });
  await game.open(lumo.BankCommand.LOAN_PANEL, { index: 2 });
  const { list_loan } = game.view(lumo.BankRepay);
  // Looked up again at each use, because a repayment refreshes the list and the row.
  const row = () => game.row<BankRepayItem>(list_loan.list, 0);
  // Only the first request is refused. The first round therefore still owes 1,000,000, and the
  // second, which is accepted, leaves 500,000.
  game.refuse('GReqLoanCreditRepay');
  for (const owed of [1_000_000, 500_000]) {
    await game.tap(row().cb_repay_btn);
    await game.tap(text(740488));
    expect([row().data!.loan_count, debtOf(game.player)]).toEqual([owed, owed]);
  }
  expect(row().hadRepayHalf.visible).toBe(true);
  // A single tap is enough here: no dialog comes up, and the list is empty afterwards.
  await game.tap(row().cb_repay_btn);
  expect([list_loan.items, debtOf(game.player)]).toEqual([[], 0]);
});

test('two shops are pledged, stay so while the cash is short, and are redeemed with cash bought for gold', async () => {
  // At this level there are two pledge slots, which the test relies on below.
  const game = await play({ at: at(12, 0), given: (player) => void (company(player).departments[3].level = 2) });
  const cash = lumo.RoleData.Cash;
  await game.open(lumo.BankCommand.LOAN_PANEL, { index: 1 });
  await game.tap(game.view(lumo.BankPledgeLoan).cb_select_shop);
  const choice = game.view(lumo.PledgeShop);
  // The third tap goes over the two slots, so it brings the message and marks nothing.
  for (const n of [0, 1, 2]) await game.tap(game.row<PledgeShopItem>(choice.list_shop.list, n));
  expect([game.toasts.at(-1), choice.lbl_building_num.text]).toEqual([text(740459), '0/2']);
  const [first, second] = choice.list_shop.items;
  await game.tap(choice.cb_okbtn);
  // The values are added first and rounded down once, not shop by shop.
  expect(lumo.RoleData.Cash - cash).toBe(Math.floor(first.pledge_value + second.pledge_value));
  const { list_building } = game.view(lumo.BankPledgeLoan);
  expect([list_building.items.length, pledgedShops()]).toEqual([2, 2]);

  // Leaves the cash 200,000 short of the debt. Redeeming has to fail at first and to succeed after
  // the 250,000 bought below, with 50,000 to spare.
  const kept = debtOf(game.player) - 200_000;
  game.world.act(() => pay(game.player, { cash: game.player.role.cash - kept }, MoneyEvent.BuyStock));
  await game.tap(game.row<PledgeItem>(list_building.list, 0).img_icon);
  await game.tap(game.view(lumo.BankRepayBuilding).cb_remove_btn);
  expect([pledgedShops(), game.shows(lumo.BankRepayBuilding)]).toEqual([2, true]);

  await game.open(lumo.BankCommand.LOAN_PANEL, { index: 3 });
  const counter = game.view(lumo.BankPersonal);
  // Fixes the roll, so that the purchase is known to bring a multiple of 5.
  game.world.dice.load(0);
  await game.tap(counter.buy_cash_btn);
  expect(String(await game.celebrate())).toContain(text(740485, 5));
  // By now the label shows the price of the next purchase.
  expect([lumo.RoleData.Cash, counter.cashCost.text]).toEqual([kept + 250_000, '20']);

  // Both shops belong to one loan, so the first mortgage id is enough to redeem them together.
  await game.open(lumo.BankCommand.REPAY_BUILDING, { loan_id: lumo.BankData.mortgageList[0].mortgage_id });
  await game.tap(game.view(lumo.BankRepayBuilding).cb_remove_btn);
  expect([pledgedShops(), debtOf(game.player), game.shows(lumo.BankRepayBuilding)]).toEqual([0, 0, false]);
});

test('a sealed shop earns nothing until it is redeemed, and the debt costs interest', async () => {
  const game = await play();
  const { building_id } = lumo.ShopData.shops.find(({ expected_income }) => expected_income > 0)!;
  const earns = () => lumo.ShopData.GetShopData(building_id)!.expected_income > 0;
  // Enough to last until the seal, so that it is not an empty shelf that stops the shop.
  for (const shop of company(game.player).shops) shop.inventory = 100_000_000;
  lumo.BankData.pledge([building_id]);
  await game.wait(200);
  expect(earns()).toBe(true);
  await game.open(lumo.BankCommand.LOAN_PANEL, { index: 1 });
  // Goes past the seal, and three charges of interest are expected by then.
  await game.skip({ hours: 73 });
  expect([earns(), game.read()]).toEqual([false, expect.stringContaining(text(740457))]);
  expect(moneyLog(game.player).entries.filter(({ event }) => event === MoneyEvent.LoanMortgageInterest)).toHaveLength(
    3,
  );
  // The repayment takes effect although its answer is lost, so the client has to learn of it in
  // some other way during the seconds that follow.
  game.loseAnswer('GReqLoanMortgageRepay');
  lumo.BankData.repayPledge(lumo.BankData.getLoanIdByBuildingId(building_id));
  await game.skip({ seconds: 12 });
  await game.wait(200);
  expect([earns(), pledgedShops()]).toEqual([true, 0]);
});

test('shops that were pledged although the answer was lost are offered no more', async () => {
  const game = await play();
  await game.open(lumo.BankCommand.LOAN_PANEL, { index: 1 });
  await game.tap(game.view(lumo.BankPledgeLoan).cb_select_shop);
  const view = game.view(lumo.PledgeShop);
  await game.tap(game.row(view.list_shop.list, 0));
  game.loseAnswer('GReqLoanMortgage');
  await game.tap(view.cb_okbtn);
  // Gives the client time to learn of the pledge without the answer. The refresh then finds the
  // marked shop in a loan and closes the window.
  await game.wait(11_000);
  expect([game.shows(lumo.PledgeShop), game.view(lumo.BankPledgeLoan).list_building.items.length]).toEqual([false, 1]);
});

// The first case is held back by the number of slots, the second by the guide's own limit of two.
test.each([
  { level: 1, shops: 1 },
  { level: 5, shops: 2 },
])('the guide pledges $shops of the shops at department level $level, and may ask twice', async ({ level, shops }) => {
  const game = await play({ given: (player) => void (company(player).departments[3].level = level) });
  // The guide acts only when the current task has a config row; which row it is does not matter
  // here.
  vi.spyOn(lumo.ConfigTaskNew, 'getConfigByTaskId').mockReturnValue(Object.values(lumo.Config.TaskNew)[0]);
  await game.open(lumo.BankCommand.PLEDGE_SHOP);
  const view = game.view(lumo.PledgeShop);
  // The first call marks the shops. The second must leave the marks in place and cause no message.
  view.getGuideNode();
  expect(view.getGuideNode()).toBe(view.cb_okbtn);
  expect(view.list_shop.items.filter(({ isSelect }) => isSelect)).toHaveLength(shops);
  expect(game.toasts).toEqual([]);
});

test('the personal bank sells nothing while it closes its books', async () => {
  // 23:56 lies inside the closing time, which runs from 23:55 to 00:05.
  const game = await play({ at: at(23, 56) });
  await game.open(lumo.BankCommand.LOAN_PANEL, { index: 3 });
  const silver = game.player.role.silver;
  await game.tap(game.view(lumo.BankPersonal).buy_silver_btn);
  expect([game.toasts.at(-1), game.player.role.silver]).toEqual([text(740500), silver]);
  // The closing time crosses midnight; its first minute, 23:55, belongs to it and 00:05 does not.
  // The function takes seconds, hence the division.
  expect([at(23, 54), at(23, 55), at(0, 4), at(0, 5)].map((ms) => isClosingBooks(ms / 1000))).toEqual([
    false,
    true,
    true,
    false,
  ]);
});

test('only an n that stands alone breaks a line', () => {
  // The letter n inside "an", "honest" and "loan" stays, because it touches other Latin letters. A
  // digit after it, as in n3, does not prevent the break.
  expect(withBreaks('甲n乙n3天 an honest loan')).toBe('甲<br>乙<br>3天 an honest loan');
});

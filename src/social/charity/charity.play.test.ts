/*
 * Plays the charity and lottery pages against the practice server, from gifts and votes to
 * tickets, draws and prizes. Each test starts its own game, taps real controls and moves the clock
 * with skip, then compares the page with the player's state on the server. The helpers refuse and
 * hold make a request fail or its answer come late, which is how the tests reach the awkward
 * orders of events. The last test feeds CharityData directly instead.
 */
import { expect, test, vi } from 'vitest';
import { inbox, itemCount } from '../../../practice/kit/index.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { TicketRewardListItem } from './TicketRewardListItem.ts';

/**
 * Counts the requests of one name since the game began, so 0 proves that a tap sent nothing.
 */
const sent = (game: Playing, request: string): number => game.requests.filter((name) => name === request).length;
const hasDot = (): boolean => lumo.RedPointType.Charity in lumo.RedPoint.data;

async function openCentre(game: Playing) {
  await game.open(lumo.CharityCommand.CHARITY_MAIN);
  return game.view(lumo.CharityReward);
}

test('a refused gift counts for nothing, the next rolls up, and wins votes at the settlement', async () => {
  const game = await play();
  let view = await openCentre(game);
  const cash = game.player.role.cash;
  game.refuse('GReqCharityDonation');
  await game.tap(view.donation_btn);
  // The refused gift must leave the sum at 0 and must not thank the player with the toast.
  expect([view.donation_label.text, game.toasts.includes(text(340106))]).toEqual(['0', false]);
  await game.tap(view.donation_btn);
  // The figure rolls up to its new value, so the label is read only after the roll has ended.
  await game.wait(1200);
  expect([view.donation_label.text, cash - game.player.role.cash]).toEqual(['100万', 1_000_000]);
  // The most one can give is a fifth of the cash left after the gift, rounded down.
  expect(view.m_pSelectProgress.getMaximum()).toBe(Math.floor(game.player.role.cash / 5));
  await game.celebrate();
  await game.tap(view.cb_get_reward_btn);
  // Before the settlement there is nothing to claim, and the tap must not reach the server.
  expect(sent(game, 'GReqCharityGetVotes')).toBe(0);
  await game.close();

  // A full day passes the settlement once, at whatever hour the test runs.
  await game.skip({ hours: 24 });
  await game.until(hasDot);
  view = await openCentre(game);
  // Both kinds of vote are added up, so the gain is right whichever of them is handed out.
  const votes = () => itemCount(game.player, 9008) + itemCount(game.player, 9009);
  const before = votes();
  await game.tap(view.cb_get_reward_btn);
  expect([votes() - before, view.cb_get_reward_btn.text, hasDot()]).toEqual([
    Number(view.voteNumLabel.text),
    text(340553),
    false,
  ]);
});

test('a page that is open at the settlement shows the new day', async () => {
  const game = await play();
  const view = await openCentre(game);
  await game.tap(view.donation_btn);
  await game.wait(1200);
  await game.celebrate();
  // The hours on the label plus one lead just past the settlement: 05:12:40 left means a skip of 6
  // hours.
  await game.skip({ hours: (view.donation_time_label.text.split(':').map(Number)[0] ?? 0) + 1 });
  await game.wait(300);
  expect([view.donation_label.text, view.cb_get_reward_btn.whyNot]).toEqual(['0', null]);
});

test('votes that were not claimed in time leave no dot behind', async () => {
  const game = await play();
  await game.tap((await openCentre(game)).donation_btn);
  await game.wait(1200);
  await game.celebrate();
  await game.close();
  // Two days pass two settlements, so the votes of the first are no longer there to claim when the
  // page opens.
  await game.skip({ days: 2 });
  await game.until(hasDot);
  await openCentre(game);
  expect(hasDot()).toBe(false);
});

test('a large gift is asked about, and one on borrowed money leads to the bank', async () => {
  const game = await play();
  const view = await openCentre(game);
  // The slider cuts Infinity down to its maximum, which makes the gift large enough for the
  // question.
  view.m_pSelectProgress.setValue(Infinity);
  await game.tap(view.donation_btn);
  expect(await game.cancel()).toContain('20%');
  vi.spyOn(lumo.BankData, 'canCharityDonate').mockReturnValue(false);
  view.onrefresh();
  await game.tap(view.donation_btn);
  await game.confirm();
  // Neither the cancelled gift nor the one on borrowed money may have been sent, so the count
  // covers both taps.
  expect([game.shows(lumo.BankRepay), sent(game, 'GReqCharityDonation')]).toEqual([true, 0]);
});

test('an amount stays as the player has set it, however late the figures come', async () => {
  const game = await play();
  game.hold('GReqCharityInfo');
  const { m_pSelectProgress: gift, donation_btn } = await openCentre(game);
  // The second argument marks the amount as the player's own, which the figures arriving
  // afterwards must respect.
  gift.setValue(5_000_000, true);
  await game.release('GReqCharityInfo');
  expect(gift.getValue()).toBe(5_000_000);
  gift.setValue(Infinity, true);
  await game.tap(donation_btn);
  await game.cancel();
  expect(gift.getValue()).toBe(gift.getMaximum());
  await game.close();

  game.hold('GReqCharityRoleLottery');
  await game.open(lumo.CharityCommand.CHARITY_TICKET);
  const { m_pSelectProgress: tickets } = game.view(lumo.TicketBetView);
  tickets.setValue(20, true);
  await game.release('GReqCharityRoleLottery');
  expect(tickets.getValue()).toBe(20);
});

test('the ranking knows the player’s place without the other page', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.CharityCommand.CHARITY_TOP, { index: 1 });
  const view = game.view(lumo.CharityRankList);
  // The rank on the label counts from 1, so one less is the index of the player's own row.
  expect(view.box.items[Number(view.lbl_rank.text) - 1]).toMatchObject({ rid: lumo.RoleData.RoleID, lucky: 1 });
});

test('a young company is told when charity and lottery open', async () => {
  const game = await play({ given: ({ role }) => (role.company_level = 10) });
  notify(lumo.CharityCommand.CHARITY_MAIN);
  notify(lumo.CharityCommand.CHARITY_TICKET);
  await game.wait(500);
  expect(lumo.UpManager.CurrentPanel).toBeNull();
  // Level 10 falls short of both, and each toast names the level that is needed: 12 for the
  // charity, 11 for the lottery.
  expect(game.toasts).toEqual([text(300099, 12), text(300099, 11)]);
});

test('who comes back long after a draw finds the next round', async () => {
  const game = await play();
  await game.open(lumo.CharityCommand.CHARITY_TICKET);
  game.time.skip(20 * 60_000, 7 * 60_000);
  // Leaves time for the counter's poll, every 1500 ms, to notice the passed end and fetch the new
  // round.
  await game.wait(3000);
  expect(game.view(lumo.TicketBetView).countdown.secondsLeft).toBeGreaterThan(0);
});

test('tickets cost gold and swell the pool; the draw pays, and the next round begins', async () => {
  const game = await play();
  await game.open(lumo.CharityCommand.CHARITY_TICKET);
  const view = game.view(lumo.TicketBetView);
  await game.tap(view.group_little);
  // Free and bound gold are added up, since a payment may draw on either.
  const gold = () => game.player.role.gold + game.player.role.binding_gold;
  const [before, pool] = [gold(), lumo.CharityData.GetCurLotteryPoolInfo(1)!.gold];
  view.m_pSelectProgress.setValue(1500, true);
  await game.tap(view.cb_bet_btn);
  await game.confirm();
  // At 2 gold a ticket, 1500 tickets cost 3000, and the whole sum goes into the pool.
  expect([before - gold(), lumo.CharityData.GetCurLotteryPoolInfo(1)!.gold - pool]).toEqual([3000, 3000]);
  expect(view.lbl_tickets.text).toBe(`1,500${text(340305)}`);

  // The first scan fails, so the next round can only appear because the view asks again.
  game.refuse('GReqLotteryScan');
  await game.skip({ minutes: 5 });
  await game.wait(3000);
  expect([view.lbl_tickets.text, view.countdown.secondsLeft > 0]).toEqual([0 + text(340305), true]);
  expect(lumo.RedPointType.Lottery in lumo.RedPoint.data).toBe(true);
  await game.tap(text('lottery.results'));
  expect(lumo.RedPointType.Lottery in lumo.RedPoint.data).toBe(false);
  const { box } = game.view(lumo.TicketRewardView);
  const prize = box.items.flatMap(({ infos }) => infos).find(({ rid }) => rid === lumo.RoleData.RoleID);
  expect(gold()).toBe(before - 3000 + prize!.money);
  expect(inbox(game.player).mails.map(({ type }) => type)).toContain(SecretaryType.MLotteryWin);

  // A nick that looks like a placeholder and a link must be shown as it is written, without
  // becoming either.
  box.items[0].infos[0].nick = '%s<clk=1>x</clk>';
  box.items = structuredClone(box.items);
  await game.wait(50);
  const { first } = game.row<TicketRewardListItem>(box.list, 0);
  // Normalising folds look-alike characters back to the ordinary ones, so the comparison holds
  // even if the line replaced brackets or signs.
  expect(first.text.normalize('NFKC')).toContain('%s<clk=1>x</clk>');
  await game.tap(first.localToGlobal(14, 12));
  expect(game.view(lumo.RoleCardInfo).viewData).toBe(box.items[0].infos[0].rid);
});

test('a prize waits only for one of the first three winners who has not taken it', async () => {
  await play();
  const { CharityData, RoleData } = lumo;
  // The player comes fourth in this draw, behind three others, and so wins nothing.
  for (const rid of [901, 902, 903, RoleData.RoleID!])
    CharityData.AddLotteryInfo({ type: 1, rid, state: 0, win_type: 3 });
  expect(CharityData.isLotteryWin()).toBe(false);
  // Here the player comes second, and the rid is given as a string to show that it still matches
  // the numeric one.
  for (const rid of [901, `${RoleData.RoleID}`]) CharityData.AddLotteryInfo({ type: 2, rid, state: 0, win_type: 2 });
  expect(CharityData.isLotteryWin()).toBe(true);
  CharityData.setLotteryState(1);
  expect(CharityData.isLotteryWin(2)).toBe(false);
});

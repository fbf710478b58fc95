import { expect, test, vi } from 'vitest';
import { back, termsFor } from '../../../practice/social/backing.ts';
import { befriend } from '../../../practice/social/friends.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { OptimisiticFriendsItem } from '../friends/OptimisiticFriendsItem.ts';
import type { MessageItemView } from '../messages/MessageItemView.ts';
import type { SocialInvestInfoItem } from './SocialInvestInfoItem.ts';

const withFriend = () => play({ given: (player, world) => befriend(player, world.rivals[1]) });
const goldOf = ({ player: { role } }: Playing): number => role.gold + role.binding_gold;

async function openOffer(game: Playing) {
  const friend = game.world.rivals[1];
  const [terms, callback] = [termsFor(friend)!, vi.fn()];
  const offer = { rid: String(friend.role.rid), name: '<b>%s', investment_id: terms.Index, callback };
  await game.open(lumo.SocialFriendsCommand.INVESTMENT, offer);
  return { view: game.view(lumo.FriendsInvestmentView), terms, callback };
}

test('an investment costs its stake, opens its tab, and is paid back with the friend’s level', async () => {
  const game = await withFriend();
  const gold = goldOf(game);
  const { view, terms, callback } = await openOffer(game);
  expect(view.MsgLab.text).toMatch(new RegExp(`b.*s.*${terms.CompanyLevel}级.*b.*s.*${terms.TargetLevel}级`));
  await game.tap(view.ConfirmBtn);
  await game.confirm();
  expect([goldOf(game), callback.mock.calls.length]).toEqual([gold - terms.SpecialInvestment, 1]);
  expect(game.view(lumo.OptimisiticFriendsListView).box.items).toMatchObject([{ follow_level: 2 }]);

  await game.skip({ minutes: 6 });
  expect(goldOf(game)).toBe(gold + terms.SpecialInvestment / 2);
  expect(game.world.rivals[1].role.company_level).toBe(terms.TargetLevel);
});

test('an investment that is confirmed late opens over no other window', async () => {
  const game = await withFriend();
  const { view, callback } = await openOffer(game);
  game.hold('GReqFriendInvest');
  await game.tap(view.ConfirmBtn);
  await game.confirm();
  await game.open(lumo.ChatCommand.CHAT);
  await game.release('GReqFriendInvest');
  expect([
    callback.mock.calls.length,
    game.toasts.at(-1),
    lumo.UpManager.CurrentPanel?.contains(game.view(lumo.ChatMain)),
  ]).toEqual([1, text(740610), true]);
});

test('a friend’s offer comes as a message, which is gone with the investment', async () => {
  const game = await withFriend();
  const offers = () => lumo.OnlineMessageModule.MessageList.filter(({ push_id }) => push_id === 12);
  game.world.isLively = true;
  for (const seconds of [2, 95]) await game.skip({ seconds });
  game.world.isLively = false;
  expect(offers()).toHaveLength(1);

  await game.open(lumo.OnlineMessageCommand.MAIN);
  await game.tap(game.row<MessageItemView>(game.view(lumo.OnlineMessageMainView).message_list.list, 0).GoBtn);
  const view = game.view(lumo.FriendsInvestmentView);
  expect(view.MsgLab.text).toContain(game.manners.heard(game.world.rivals[1].role.nick));
  await game.tap(view.Choice2);
  await game.tap(view.ConfirmBtn);
  expect([offers(), game.view(lumo.OptimisiticFriendsListView).box.items.length]).toEqual([[], 1]);
});

test('ignoring an offer uses up its message and sends nothing; a refused investment keeps it', async () => {
  const game = await withFriend();
  const ignored = await openOffer(game);
  await game.tap(ignored.view.Choice1);
  await game.tap(ignored.view.ConfirmBtn);
  expect([ignored.callback.mock.calls.length, game.shows(lumo.FriendsInvestmentView)]).toEqual([1, false]);

  for (const rival of game.world.rivals.slice(2, 7)) back(game.player, rival, 1, 1);
  const refused = await openOffer(game);
  await game.tap(refused.view.Choice2);
  await game.tap(refused.view.ConfirmBtn);
  expect([game.toasts.at(-1), refused.callback.mock.calls]).toEqual([text(740623), []]);
  expect(game.requests.filter((name) => name === 'GReqFriendInvest')).toHaveLength(1);
});

test('an investment that is ended returns its stake', async () => {
  const game = await play({ like: 'tycoon' });
  const gold = goldOf(game);
  await game.open(lumo.SocialFriendsCommand.MAIN, 1);
  const { box } = game.view(lumo.OptimisiticFriendsListView);
  const row = game.row<OptimisiticFriendsItem>(box.list, 0);
  const stake = Number(row.InvestNum.text);
  await game.tap(row.Name);
  await game.tap(text(740725));
  await game.confirm();
  expect([goldOf(game), box.items.length]).toEqual([gold + stake, 1]);
});

test('holdings and friends’ stakes are listed apart; the limit leads to the department', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.SocialInvestCommand.INVEST_DIVIDENT);
  const holdings = game.view(lumo.SocialInvestInfoView);
  expect(holdings.Rate.text).toBe(text(721604, 3, lumo.InvestData.getInvestLimit()));
  await game.tap(game.row<SocialInvestInfoItem>(holdings.content_list, 0).CompanyName);
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(true);
  await game.tap(text(721802));
  expect(lumo.UIMenuManager.Instance.isShow()).toBe(false);
  expect(game.view(lumo.SocialInvestInviteView).box.items).toMatchObject([{ member_type: 2 }, { member_type: 2 }]);

  await game.tap(text(721801));
  await game.tap(holdings.Rate);
  await game.confirm();
  expect(game.shows(lumo.CompanyDepartmentPanel)).toBe(true);
});

test('dividends that come when their page is open already are shown there', async () => {
  const game = await play({ like: 'tycoon' });
  game.hold('GReqInvestAndDividendList');
  await game.open(lumo.SocialInvestCommand.INVEST_DIVIDENT);
  await game.tap(text(721851));
  const { contentList, Empty } = game.view(lumo.SocialInvestDividentView);
  expect([contentList.dataSource!.length, Empty.visible]).toEqual([0, false]);
  await game.release('GReqInvestAndDividendList');
  expect(contentList.dataSource!.length).toBeGreaterThan(0);
});

import { CARDTYPE, IGoldType } from '../../src/core/shared/paidGoods.ts';
import { cardList, emptyFund, hasCardInUse, takeCardReward, tellFundAtEntrance } from '../activity/cards.ts';
import { bookOrder, placeOrder } from '../cashier/orders.ts';
import { on, refuse, table } from '../kit/index.ts';

on('GReqPrivilegeCardList', (_, player) => {
  tellFundAtEntrance(player);
  return cardList(player);
});

on('GReqPrivilegeCardReward', ({ Privilege_Card_type }, player) => {
  takeCardReward(player, Privilege_Card_type);
  return {};
});

on('GReqRoleVentureFund', (_, player) => emptyFund(player));

// From a page without a cashier only the day card is bought, and never a second one: a repeated request books nothing.
on('GReqRecharge', ({ index }, player) => {
  const goods = table('BuyGold').find(({ Idx }) => Idx === index);
  if (goods?.Type !== IGoldType.card || goods.SubType !== CARDTYPE.DAYCARD) refuse('refused.notOnSale');
  if (hasCardInUse(player, CARDTYPE.DAYCARD)) refuse('refused.cardRuns');
  bookOrder(player, placeOrder(player, index).order);
  return { index };
});

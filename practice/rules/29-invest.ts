/*
 * Shows a player's stakes and dividends, pages through the share market and sells from it. Both
 * listings join the stored records with a fresh card of the company from cardOf. A purchase takes
 * the offer off the market, moves the gold to the company's player and adds a stake for the buyer.
 */
import { DepartmentType, yieldOf } from '../company/departments.ts';
import { give, happened, MoneyEvent, on, pageOf, pay, refuse, type World } from '../kit/index.ts';
import { addStake, investments, restock, SHAREHOLDER, shareMarket } from '../market/investments.ts';
import { wornFrame } from '../role/frames.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** Shares of another company were bought. */
    investorNum: { company_rid: number };
  }
}

/**
 * The rid has to belong to a player of this world. vip_level and cash stay outside the card, as
 * each listing sends only one of them.
 */
function cardOf(world: World, rid: number) {
  const one = world.playerOf(rid)!;
  const { nick, head, company_level, vip_level, cash } = one.role;
  return { card: { company_name: nick, head, hanger_id: wornFrame(one), company_level }, vip_level, cash };
}

on('GReqInvestAndDividendList', (_, player, world) => ({
  invest_record: investments(player).stakes.map((stake) => {
    const { card, cash } = cardOf(world, stake.company_rid);
    return { ...stake, ...card, company_wealth: cash };
  }),
  dividend_record: investments(player).dividends,
}));

on('GReqCompanyStockSellList', ({ page, page_size }, _, world) => {
  // Later pages are cut from the same list as the first.
  if (!page) restock(world);
  return {
    company_stock_sell: pageOf(shareMarket(world).offers, page, page_size).list.map((offer) => {
      const { card, vip_level } = cardOf(world, offer.company_rid);
      return { ...offer, ...card, vip_level };
    }),
  };
});

on('GReqBuyCompanyStock', ({ sell_id }, player, world) => {
  const market = shareMarket(world);
  // An offer can still be bought in the very second of its end_time. One that is sold and one that
  // has run out get the same refusal.
  const offer = market.offers.find((one) => one.sell_id === sell_id && one.end_time >= player.seconds);
  const { company_rid, sell_share, sell_price: gold } = offer ?? refuse('refused.offerGone');
  market.offers = market.offers.filter((one) => one !== offer);
  pay(player, { gold }, MoneyEvent.InvestBuyShare);
  give(world.playerOf(company_rid)!, { gold }, MoneyEvent.InvestBuyShare);
  // For the player's own shares the gold has gone out and come back, and no stake is added.
  if (company_rid === player.role.rid) return {};

  const { stakes } = investments(player);
  const isNew = !stakes.some((stake) => stake.company_rid === company_rid);
  const held = stakes.filter(({ member_type }) => member_type === SHAREHOLDER).length;
  // The limit is on companies, not shares: with a limit of 3 and 3 held, a fourth company is
  // refused, but more shares of a held one are accepted.
  if (isNew && held >= yieldOf(player, DepartmentType.Investment).InvestmentNum) refuse('refused.investLimit');
  addStake(player, company_rid, sell_share);
  happened(player, 'investorNum', { company_rid });
  return {};
});

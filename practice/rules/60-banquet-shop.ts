/*
 * Sells goods for the social points in the guest book, from a shelf of up to 8 offers per player.
 * The shelf starts empty and is dealt on first sight by offersOf; a paid refresh replaces all
 * offers, including those already exchanged.
 */
import { guestBook } from '../banquet/halls.ts';
import { daily, give, MoneyEvent, on, pay, type Player, refuse, settingIn, table } from '../kit/index.ts';

const OFFERS = 8;

interface Offer {
  type: number;
  is_exchange: number;
}

const shelf = daily('banquet-shop', () => ({ offers: [] as Offer[], deals: 0 }));

function deal({ world }: Player): Offer[] {
  // A copy, since the splice below removes rows and must not touch the shared table.
  const goods = [...table('PartyExchange')];
  return Array.from({ length: Math.min(OFFERS, goods.length) }, () => {
    const drawn = world.dice.pick(goods, ({ Weight }) => Weight);
    // Taking the drawn row out keeps an offer from appearing twice in one deal.
    return { type: goods.splice(goods.indexOf(drawn), 1)[0].ExchangeID, is_exchange: 0 };
  });
}

function offersOf(player: Player): (Offer & { index: number })[] {
  const today = shelf(player);
  if (!today.offers.length) today.offers = deal(player);
  // Positions are sent counting from 1, and the exchange subtracts 1 again.
  return today.offers.map((offer, n) => ({ ...offer, index: n + 1 }));
}

on('GReqBanquetExchangeMain', (_, player) => {
  const list = offersOf(player);
  return { point: guestBook(player).points, refresh_times: shelf(player).deals, list };
});

on('GReqBanquetExchange', ({ index, item_id }, player) => {
  const offer = shelf(player).offers.at(index - 1);
  const row = table('PartyExchange').find(({ ExchangeID }) => ExchangeID === item_id);
  // An index of 0 would make at(-1) return the last offer, so it is ruled out here. The item must
  // also match the offer at that position, so a request made from an old list cannot buy something
  // else.
  if (index < 1 || !row || offer?.type !== item_id || offer.is_exchange) return refuse('refused.banquetOffer');
  const book = guestBook(player);
  if (book.points <= row.NeedSocialPoint) refuse(725449);
  book.points -= row.NeedSocialPoint;
  offer.is_exchange = 1;
  give(player, { item: [{ id: row.ExchangeItem, num: row.ExchangeNumber }] }, MoneyEvent.BanquetExchangeRefresh);
});

on('GReqBanquetExchangeRefresh', (_, player) => {
  const today = shelf(player);
  const first = settingIn('SystemStr', 'Party_Exchange_Refresh_Gold');
  // The price climbs with each refresh: at 10 gold for the first, the second costs 20 and the
  // third 30.
  pay(player, { gold: first * ++today.deals }, MoneyEvent.BanquetExchangeRefresh);
  today.offers = deal(player);
  return { list: offersOf(player) };
});
